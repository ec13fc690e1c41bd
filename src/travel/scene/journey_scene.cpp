#include "travel/scene/journey_scene.h"

#include <cmath>

#include "app/core/systems/zr_game_system_manager.h"
#include "avatar/person.h"
#include "engine/loop/clock.h"
#include "engine/stage/camera.h"
#include "role/records/role_sp.h"
#include "story/tables/li_hui_config_table.h"
#include "travel/tables/travel_terrain_element_interaction.h"
#include "travel/travel_system.h"

namespace Vellmoor {

using namespace engine;

namespace {

// In units of the world, of which the screen is 19.2 high: where he stands, and the wheel below him.
constexpr Vector2 stand{-1.68f, -0.56f};
constexpr float radius = 17.5f, farther = 0.9f, higher = 1.86f;
constexpr float middleOfCell = 4.5f, whoWaits = 7.6f;  // degrees ahead of where he stops
constexpr float sizeOfPeople = 1.36f;
constexpr float nearDepth = 8, farDepth = 16;

std::string Frame(std::string_view name) {
    return std::string("Assets/art/journey/journey.sheet#").append(name);
}

Rotation Ahead(float degrees) {
    return Rotation::About({0, 0, 1}, -degrees);
}

struct Look {
    const char *ground, *sight;
};

Look LookOf(TerrainType terrain) {
    using enum TerrainType;
    switch (terrain) {
        case Cave:
            return {"RongDong", "Cave_RongDong"};
        case CaveM:
            return {"NiTu", "CaveM_NiTu"};
        case City:
            return {"ShiBan", "City_ShiBan"};
        case Desert:
            return {"ShaMo", "Desert_ShaMo"};
        case Gobi:
            return {"GeBi", "Gobi_GeBi"};
        case Gorge:
            return {"NiTu", "Gorge_NiTu"};
        case Grass:
            return {"LvTu", "Grass_LvTu"};
        case Island:
            return {"DaoYu", "Island_DaoYu"};
        case Lakes:
            return {"HuPo", "Lakes_HuPo"};
        case Marsh:
            return {"ZhaoZe", "Marsh_ZhaoZe"};
        case Ocean:
            return {"HaiYang", "Ocean_HaiYang"};
        case OfficeRoad:
            return {"ShiBan", "OfficeRoad_ShiBan"};
        case Relic:
            return {"YiJi", "Relic_YiJi"};
        case Ridge:
            return {"NiTu", "Ridge_NiTu"};
        case River:
            return {"HeLiu", "River_HeLiu"};
        case Ruins:
            return {"NiTu", "Ruins_NiTu"};
        case Snowfield:
            return {"XueDi", "Snowfield_XueDi"};
        case Village:
            return {"NiTu", "Village_NiTu"};
        case Wood:
        case Shop:
            return {"ShuLin", "Wood_ShuLin"};
        case Hallvar:
            return {"YiJi", "Hallvar_YiJi"};
        default:
            return {"NiTu", ""};
    }
}

// Something stands there, or somebody who can be spoken to, with the face that he has in scenes.
void AddThing(const Handle<Node>& node, const TravelElementObjConfig& thing) {
    if (thing.type == TravelElementObjType::Sprite) {
        node->Add<SpriteView>().SetSprite(Frame("met-" + thing.instance));
        return;
    }
    auto row = LiHuiConfigTable::GetTable(thing.instance);
    if (!row || row->lihui.empty()) return;
    Person::Dress(*node, row->lihui).TurnTo({-1, 0});
    node->SetLocalScale({sizeOfPeople, sizeOfPeople, 1});
}

}  // namespace

void JourneyScene::OnCreate() {
    auto camera = Node::Create("camera", &GetNode());
    camera->Add<Camera>().SetSize(9.6f);
    camera->SetLocalPosition({0, 0, -10});
    Put("sky", &GetNode(), {-stand.x * 0.2f, 4, 40}).GetNode().SetLocalScale({2, 2, 1});
    AddBackdrop(30, 1.7f, 34, 0.12f, {"crag1", "crag2", "crag3", "crag2", "crag1", "crag3"}, 8.6f, 0.86f);
    Put("mist", &GetNode(), {0, 1.8f, 32}).GetNode().SetLocalScale({2, 2, 1});
    AddBackdrop(23, 1.88f, 30, 0.4f, {"woods1", "woods2", "woods3", "woods4"}, 10, 1);
    for (auto& row : rows_) BuildRow(row);
    BuildParty();
    ShowRoad();
}

SpriteView& JourneyScene::Put(std::string_view sprite, const Handle<Node>& parent, Vector3 place) {
    auto node = Node::Create(sprite, parent);
    node->SetLocalPosition(place);
    auto& view = node->Add<SpriteView>();
    if (!sprite.empty()) view.SetSprite(Frame(sprite));
    return view;
}

// All around, so that the land never ends.
void JourneyScene::AddBackdrop(float size, float top, float depth, float pace,
                               const std::vector<std::string_view>& sprites, float degrees, float scale) {
    auto wheel = Node::Create("backdrop", &GetNode());
    wheel->SetLocalPosition({stand.x, top - size, depth});
    for (size_t i = 0; static_cast<float>(i) * degrees < 360; ++i) {
        auto turn = Ahead((static_cast<float>(i) - 3) * degrees);
        auto& node = Put(sprites[i % sprites.size()], wheel, turn * Vector3{0, size}).GetNode();
        node.SetLocalRotation(turn);
        node.SetLocalScale({scale, scale, 1});
    }
    backdrops_.push_back({wheel, pace});
}

void JourneyScene::BuildRow(Row& row) {
    row.wheel = Node::Create(row.groundID, &GetNode());
    row.distance = row.groundID == GroundID::A ? 0.f : 1.f;
    for (auto& tile : row.tiles) {
        tile.node = Node::Create("tile", row.wheel);
        tile.ground = &Put("", tile.node, {0, radius, 2});
        tile.sight = &Put("", tile.node, {0, radius + 0.42f, 1});
        tile.things = Node::Create("things", tile.node);
    }
}

void JourneyScene::BuildParty() {
    party_ = Node::Create("party", &GetNode());
    party_->SetLocalPosition({stand.x, stand.y, nearDepth - 1});
    auto& mule = Put("met-mule", party_, {-2.1f, 0.05f, 0.2f});
    mule.SetMirrored(true);
    mule_ = &mule.GetNode();
    auto traveller = System<TravelSystem>().TravelRole();
    if (!traveller) return;
    auto node = Node::Create("traveller", party_);
    node->SetLocalPosition({0.15f, -0.1f, 0});
    node->SetLocalScale({sizeOfPeople, sizeOfPeople, 1});
    traveller_ = &Person::Dress(*node, *traveller);
    traveller_->TurnTo({1, 0});
}

// --- The road ---

void JourneyScene::ShowRoad() {
    const auto& now = System<TravelSystem>().Now();
    const auto& road = now.CurrentRoad();
    if (!road) return;
    for (auto& row : rows_) {
        row.distance = row.groundID == now.party.CurrentGroundID() ? 0.f : 1.f;
        for (auto& tile : row.tiles) tile.cell = -1;
        BindTiles(row, *road, now.party.CurrentTerrainTID());
    }
    Turn(0);
}

// A third of the wheel lies behind him. Each tile shows another cell whenever it has come around.
void JourneyScene::BindTiles(Row& row, const Road& road, int32_t here) {
    for (int32_t id = here - tiles / 3; id < here + tiles - tiles / 3; ++id) {
        auto& tile = row.tiles[static_cast<size_t>((id + tiles) % tiles)];
        auto cell = road.GetTravelTerrainData(row.groundID, id);
        size_t seen = 0;
        if (cell) {
            for (const auto& item : cell->interationItemList) seen += item.isObjGone ? 0 : 1;
        }
        if (tile.cell == id + tiles && tile.thingsSeen == seen) continue;
        tile.cell = id + tiles;
        tile.thingsSeen = seen;
        tile.node->SetLocalRotation(Ahead(static_cast<float>(id) * Party::degreesOfCell + middleOfCell));
        Bind(row, tile, cell.Get());
    }
}

void JourneyScene::Bind(Row& row, Tile& tile, const TravelTerrainData* cell) {
    for (const auto& thing : tile.things->Children()) thing->Destroy();
    // Beyond both ends of the road the land goes on. A cell of both rows is seen on the near one.
    auto look = LookOf(cell == nullptr ? TerrainType::Grass : cell->terrainType);
    tile.ground->SetSprite(Frame(std::string("ground-") + look.ground));
    bool isTwice = cell != nullptr && cell->IsShared() && row.groundID == GroundID::B;
    auto cover = cell != nullptr && cell->elementData ? cell->elementData->TerrainMainCover() : "";
    auto sight = !cover.empty()        ? Frame("met-" + cover)
                 : *look.sight != '\0' ? Frame(std::string("sight-") + look.sight)
                                       : "";
    tile.sight->SetSprite(isTwice ? "" : sight);
    if (cell != nullptr && !isTwice) AddThings(tile, *cell);
}

// What several interactions have to do with stands there once.
void JourneyScene::AddThings(Tile& tile, const TravelTerrainData& cell) {
    std::vector<std::string> seen;
    for (const auto& item : cell.interationItemList) {
        auto thing = item.data->ElementObj();
        if (item.isObjGone || thing.type == TravelElementObjType::None) continue;
        if (std::ranges::count(seen, thing.key) > 0) continue;
        auto turn = Ahead(whoWaits - middleOfCell + 2.6f * static_cast<float>(seen.size()));
        seen.push_back(thing.key);
        auto node = Node::Create(thing.key, tile.things);
        node->SetLocalRotation(turn);
        node->SetLocalPosition(turn * Vector3{0, radius + 0.12f});
        AddThing(node, thing);
    }
}

// --- From frame to frame ---

void JourneyScene::OnFrame() {
    const auto& now = System<TravelSystem>().Now();
    if (const auto& road = now.CurrentRoad()) {
        for (auto& row : rows_) BindTiles(row, *road, now.party.CurrentTerrainTID());
    }
    Turn(TheClock().FrameTime());
}

void JourneyScene::Turn(float seconds) {
    const auto& party = System<TravelSystem>().Now().party;
    for (const auto& [wheel, pace] : backdrops_)
        wheel->SetLocalRotation(Rotation::About({0, 0, 1}, party.Angle() * pace));
    bool isChanging = party.State() == TravelRunningState::ChangeRoad;
    for (auto& row : rows_) {
        bool isHis = (row.groundID == party.CurrentGroundID()) != isChanging;
        row.distance = std::clamp(row.distance + (isHis ? -0.5f : 0.5f) * seconds, 0.f, 1.f);
        PlaceRow(row);
        row.wheel->SetLocalRotation(Rotation::About({0, 0, 1}, party.Angle()));
    }
    if (!traveller_) return;
    bool isWalking = isChanging || party.State() == TravelRunningState::GoOn;
    bool isHasty = party.GetMoveType() == TravelMoveType::Running;
    bob_ = isWalking ? bob_ + seconds * (isHasty ? 14 : 8) : 0;
    mule_->SetLocalPosition({-2.1f, 0.05f + 0.05f * std::abs(std::sin(bob_)), 0.2f});
    isWalking ? traveller_->Run(isHasty ? 1.f : 0.6f) : traveller_->Stand();
}

void JourneyScene::PlaceRow(Row& row) const {
    float size = 1 + (farther - 1) * row.distance, top = stand.y + higher * row.distance;
    row.wheel->SetLocalScale({size, size, 1});
    row.wheel->SetLocalPosition(
        {stand.x, top - radius * size, nearDepth + (farDepth - nearDepth) * row.distance});
}

}  // namespace Vellmoor
