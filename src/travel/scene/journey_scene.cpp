/*
 * Draws the land as wheels that turn below a traveller who keeps his place, and reads anew in each
 * frame from TravelSystem where the party is. OnCreate builds the nodes, and ShowRoad then binds
 * both rows to the road. From there on OnFrame binds the tiles that have come around and lets Turn
 * set camera, light, wheels and party. Binding comes before Turn, since Bind clears isLit_ and
 * Light, called by Turn, then tints what is new in the same frame. WhoWaits and Goal look up bound
 * tiles and change nothing.
 */
#include "travel/scene/journey_scene.h"

#include <cmath>

#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "avatar/person.h"
#include "engine/loop/clock.h"
#include "engine/stage/camera.h"
#include "engine/stage/figure.h"
#include "engine/widgets/canvas.h"
#include "role/records/role_sp.h"
#include "script/script_values.h"
#include "story/tables/li_hui_config_table.h"
#include "travel/scene/terrain_looks.h"
#include "travel/tables/travel_global_config.h"
#include "travel/tables/travel_terrain_element_interaction.h"
#include "travel/travel_system.h"

namespace Vellmoor {

using namespace engine;

namespace {

// In units of the world, of which the screen is 19.2 high: where he stands, and the wheel below him.
constexpr Vector2 stand{-1.68f, -0.56f};
// The last two say how the other row differs at distance 1: its wheel is scaled by 0.84, and its
// top lies 1.86 above his feet. PlaceRow blends both by distance.
constexpr float radius = 17.5f, farther = 0.84f, higher = 1.86f;
constexpr float middleOfCell = 4.5f, whoWaits = 7.6f;  // degrees ahead of where he stops
constexpr float sizeOfPeople = 1.7f;
const Vector3 muleBehindHim{-2.25f, 0.02f, 0.2f};
constexpr float nearDepth = 8, farDepth = 16;

std::string Frame(std::string_view name) {
    return std::string("Assets/art/journey/journey.sheet#").append(name);
}

// Clockwise, hence the minus: what is turned so from the top of a wheel lies to the right, where
// he is going.
Rotation Ahead(float degrees) {
    return Rotation::About({0, 0, 1}, -degrees);
}

// Reached in full at darkness 1. Halfway, Upon gives 1 + (0.5 - 1) * 0.5 = 0.75 for the red of the
// land.
constexpr Color landByNight{0.5f, 0.57f, 0.72f}, peopleByNight{0.7f, 0.74f, 0.86f};

// Something stands there, or somebody who can be spoken to, with the face that he has in scenes.
void AddThing(const Handle<Node>& node, const TravelElementObjConfig& thing) {
    if (thing.type == TravelElementObjType::Sprite) {
        node->Add<SpriteView>().SetSprite(Frame("met-" + thing.instance));
        return;
    }
    auto row = LiHuiConfigTable::GetTable(thing.instance);
    // The node stays, though empty, and WhoWaits still names it.
    if (!row || row->lihui.empty()) return;
    auto& person = Person::Dress(*node, row->lihui);
    // To the left, towards the traveller, who looks to the right.
    person.TurnTo({-1, 0});
    person.Stand();
    node->SetLocalScale({sizeOfPeople, sizeOfPeople, 1});
}

// All that belongs to the land, and brighter all who are on it.
void TintAll(Node& node, const Color& land, const Color& people) {
    // The mule or the boat has a Figure but no Person, and so darkens with the land.
    if (auto figure = node.Get<Figure>()) figure->SetTint(node.Get<Person>() ? people : land);
    for (const auto& child : node.Children()) TintAll(*child, land, people);
}

}  // namespace

void JourneyScene::OnCreate() {
    camera_ = Node::Create("camera", &GetNode());
    camera_->Add<Camera>();
    // Put takes names from the journey's sheet alone, so the paper, which is in another, is
    // created empty and gets its sprite afterwards.
    PutLarge("", 8, {0, 0, 50}).SetSprite("Assets/art/theme/theme.sheet#paper");
    float sun = ScreenFit::Now().isWide ? 2.6f : 0.34f;  // the light is where he is going
    PutLarge("sky", 2, {sun, 3.3f, 41});
    nightSky_ = &PutLarge("sky-night", 2, {sun, 3.3f, 40});
    AddBackdrop(30, 1.7f, 34, 0.12f, {"crag1", "crag2", "crag3", "crag2", "crag1", "crag3"}, 8.6f, 0.86f);
    PutLarge("mist", 2, {0, 1.8f, 32}).GetNode().Add<Figure>();
    AddBackdrop(23, 1.88f, 30, 0.4f, {"woods1", "woods2", "woods3", "woods4"}, 10, 1);
    // Settled before BuildParty and ShowRoad, which both choose by it: boat or mule, and river or
    // dry ground in a gorge.
    const auto& offer = System<TravelSystem>().Now().offer;
    isAfloat_ = offer && offer->icon == "boat";
    for (auto& row : rows_) BuildRow(row);
    BuildParty();
    // They must exist before ShowRoad, whose Turn already moves them to the edges.
    for (auto& veil : veils_) veil = &PutLarge("veil", 4, {}).GetNode();
    // Full night or full day at once; only an hour that changes while the scene is open passes
    // through dusk.
    daylight_ = Daylight(IsNight(System<TravelSystem>().TimeSpend()) ? 1 : 0);
    ShowRoad();
}

SpriteView& JourneyScene::Put(std::string_view sprite, const Handle<Node>& parent, Vector3 place) {
    auto node = Node::Create(sprite, parent);
    node->SetLocalPosition(place);
    auto& view = node->Add<SpriteView>();
    if (!sprite.empty()) view.SetSprite(Frame(sprite));
    return view;
}

SpriteView& JourneyScene::PutLarge(std::string_view sprite, float size, Vector3 place) {
    auto& view = Put(sprite, &GetNode(), place);
    view.GetNode().SetLocalScale({size, size, 1});
    return view;
}

// All around, so that the land never ends.
void JourneyScene::AddBackdrop(float size, float top, float depth, float pace,
                               const std::vector<std::string_view>& sprites, float degrees, float scale) {
    auto wheel = Node::Create("backdrop", &GetNode());
    // The hub lies one radius below the top, for the crags at 1.7 - 30 = -28.3. Sprites go around
    // the rim from three steps behind him until 360 degrees are full: steps of 8.6 make 42 of
    // them, and the last gap is only 7.4.
    wheel->SetLocalPosition({stand.x, top - size, depth});
    wheel->Add<Figure>();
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
    row.wheel->Add<Figure>();
    row.distance = row.groundID == GroundID::A ? 0.f : 1.f;
    for (auto& tile : row.tiles) {
        tile.node = Node::Create("tile", row.wheel);
        // Less depth is nearer to the camera: the ground lies behind at 2, the sight at 1, and the
        // things at 0 stand before both.
        tile.ground = &Put("", tile.node, {0, radius, 2});
        tile.sight = &Put("", tile.node, {0, radius + 0.42f, 1});
        tile.things = Node::Create("things", tile.node);
    }
}

// A mule follows him; or he stands in a boat, which goes along the bank.
void JourneyScene::BuildParty() {
    party_ = Node::Create("party", &GetNode());
    party_->SetLocalPosition({stand.x, stand.y, nearDepth - 1});
    float sinks = isAfloat_ ? 0.75f : 0;
    // Kept as the place of rest. Turn sets the mount from it each time, so that the bobbing never
    // adds up.
    mountAt_ = isAfloat_ ? Vector3{0, -1.1f, -0.2f} : muleBehindHim;
    auto& mount = Put(isAfloat_ ? "met-skiff" : "met-mule", party_, mountAt_);
    mount.SetMirrored(!isAfloat_);
    mount_ = &mount.GetNode();
    mount_->Add<Figure>();
    lamp_ = &Put("glow", party_, {0.75f, 1.1f - sinks, 0.4f});
    lamp_->GetNode().SetLocalScale({4, 4, 1});
    lampInHand_ = &Put("met-lamp", party_, {0.85f, 0.35f - sinks, -0.1f});
    auto traveller = System<TravelSystem>().TravelRole();
    // Mount and lamp remain without him, and Turn leaves out the walking because traveller_ is
    // empty.
    if (!traveller) return;
    auto node = Node::Create("traveller", party_);
    node->SetLocalPosition({0.15f, -0.1f - sinks, 0});
    node->SetLocalScale({sizeOfPeople, sizeOfPeople, 1});
    traveller_ = &Person::Dress(*node, *traveller);
    traveller_->TurnTo({1, 0});
    traveller_->Stand();
}

// --- The road ---

void JourneyScene::ShowRoad() {
    const auto& now = System<TravelSystem>().Now();
    const auto& road = now.CurrentRoad();
    if (!road) return;
    for (auto& row : rows_) {
        row.distance = row.groundID == now.party.CurrentGroundID() ? 0.f : 1.f;
        // No bound tile holds -1, so all are filled again, even where the new road has cells of
        // the same numbers.
        for (auto& tile : row.tiles) tile.cell = -1;
        BindTiles(row, *road, now.party.CurrentTerrainTID());
    }
    // No time passes here; wheels, light and camera just take their places.
    Turn(0);
}

// A third of the wheel lies behind him. Each tile shows another cell whenever it has come around.
void JourneyScene::BindTiles(Row& row, const Road& road, int32_t here) {
    bool isNear = row.distance < 0.5f;
    // With him on cell 5 the ids run from -7 to 28, 36 in all, so each tile gets exactly one. The
    // added 36 keeps the index from being negative: -7 falls on tile 29. When he reaches cell 6,
    // id 29 takes over that tile and the other 35 stay as they are.
    for (int32_t id = here - tiles / 3; id < here + tiles - tiles / 3; ++id) {
        auto& tile = row.tiles[static_cast<size_t>((id + tiles) % tiles)];
        auto cell = road.GetTravelTerrainData(row.groundID, id);
        size_t seen = 0;
        if (cell) {
            for (const auto& item : cell->interationItemList) seen += item.isObjGone ? 0 : 1;
        }
        // Binding destroys and builds nodes, so it is done only when another cell has come, the
        // number of things left has changed, or the row has crossed half its way. At that half, a
        // cell of both rows passes from one row to the other.
        if (tile.cell == id + tiles && tile.thingsSeen == seen && tile.isNear == isNear) continue;
        tile.cell = id + tiles;
        tile.thingsSeen = seen;
        tile.isNear = isNear;
        tile.node->SetLocalRotation(Ahead(static_cast<float>(id) * Party::degreesOfCell + middleOfCell));
        Bind(row, tile, cell.Get());
    }
}

void JourneyScene::Bind(Row& row, Tile& tile, const TravelTerrainData* cell) {
    for (const auto& thing : tile.things->Children()) thing->Destroy();
    // Beyond both ends of the road the land goes on. A cell of both rows is seen on the near one.
    const auto& look = LookOf(cell == nullptr ? TerrainType::Grass : cell->terrainType);
    // Through a gorge, too, the river leads.
    bool isRiver = isAfloat_ && cell != nullptr && cell->terrainType == TerrainType::Gorge;
    // Only the ground becomes a river's; the sight is still chosen as for a gorge.
    auto ground = isRiver ? LookOf(TerrainType::River).ground : look.ground;
    tile.ground->SetSprite(Frame(std::string("ground-").append(ground)));
    bool isTwice = cell != nullptr && cell->IsShared() && !tile.isNear;
    auto cover = cell != nullptr && cell->elementData ? cell->elementData->TerrainMainCover() : "";
    // A cover of the element goes before the sights of the terrain. Doubling the cell and adding
    // one on row B gives the two rows different numbers to choose by: a stored cell of 40 gives 80
    // and 81.
    auto sight = cover.empty()
                     ? std::string(look.SightOn(2 * tile.cell + (row.groundID == GroundID::B ? 1 : 0)))
                     : "met-" + cover;
    tile.sight->SetSprite(isTwice || sight.empty() ? "" : Frame(sight));
    if (cell != nullptr && !isTwice) AddThings(tile, *cell);
    // New nodes have no tint yet. This makes Light tint the whole scene even while the darkness
    // stands still.
    isLit_ = false;
}

// What several interactions have to do with stands there once.
void JourneyScene::AddThings(Tile& tile, const TravelTerrainData& cell) {
    std::vector<std::string> seen;
    for (const auto& item : cell.interationItemList) {
        auto thing = item.data->ElementObj();
        if (item.isObjGone || thing.type == TravelElementObjType::None) continue;
        if (std::ranges::count(seen, thing.key) > 0) continue;
        // The tile is already turned to its middle, so only the rest counts: 7.6 - 4.5 = 3.1
        // degrees for the first thing, then 5.7 and 8.3. It is reckoned before push_back, or the
        // first would stand one step too far.
        auto turn = Ahead(whoWaits - middleOfCell + 2.6f * static_cast<float>(seen.size()));
        seen.push_back(thing.key);
        auto node = Node::Create(thing.key, tile.things);
        node->SetLocalRotation(turn);
        node->SetLocalPosition(turn * Vector3{0, radius + 0.12f});
        AddThing(node, thing);
    }
}

std::vector<JourneyScene::Named> JourneyScene::WhoWaits() const {
    std::vector<Named> named;
    const auto& party = System<TravelSystem>().Now().party;
    for (const auto& row : rows_) {
        if (row.groundID != party.CurrentGroundID()) continue;
        // Tiles store their cell with 36 added, so the search must add it too.
        auto tile = std::ranges::find(row.tiles, party.CurrentTerrainTID() + tiles, &Tile::cell);
        if (tile == row.tiles.end()) continue;
        for (const auto& thing : tile->things->Children())
            named.push_back({thing.get(), thing->Name(), {0, -0.55f}});
    }
    return named;
}

JourneyScene::Named JourneyScene::Goal() const {
    const auto& now = System<TravelSystem>().Now();
    const auto& road = now.CurrentRoad();
    if (!road) return {};
    int32_t here = now.party.CurrentTerrainTID();
    // The target comes first; once he is there or beyond it, the end of the road is the goal.
    int32_t goal = here < road->TargetID() ? road->TargetID() : road->OverID();
    // From cell 10 a goal on 14 is named, one on 15 not yet. So near, it is well within the cells
    // that are bound.
    if (goal <= here || goal > here + 4) return {};
    auto cell = road->GetTravelTerrainData(GroundID::A, goal);
    auto story = cell ? StoryEventConstruction::GetStoryEvent(cell->xxStoryEventKey) : nullptr;
    // Row A, because the cell above was read from that row.
    const auto& row = rows_[0];
    auto tile = std::ranges::find(row.tiles, goal + tiles, &Tile::cell);
    if (!story || tile == row.tiles.end()) return {};
    return {&tile->sight->GetNode(), std::string(CutAt(story->bookName, '-').second), {0, 2.6f}};
}

// --- From frame to frame ---

void JourneyScene::OnFrame() {
    const auto& now = System<TravelSystem>().Now();
    if (const auto& road = now.CurrentRoad()) {
        for (auto& row : rows_) BindTiles(row, *road, now.party.CurrentTerrainTID());
    }
    Turn(TheClock().FrameTime());
}

// The panel is as high on every screen; what is left belongs to the land.
void JourneyScene::LookAtLand() {
    constexpr float unit = SpriteView::spriteUnits, panel = 904, usual = Canvas::referenceHeight;
    const auto& fit = ScreenFit::Now();
    float height = fit.view.height / fit.scale;
    // The usual height gives exactly 1. A higher screen enlarges the land up to 1.2 times, and a
    // lower one does not shrink it.
    float zoom = fit.isWide ? 1 : std::clamp((height - panel - 200) / (usual - panel - 200), 1.f, 1.2f);
    float ground = fit.isWide ? height * 0.74f : height - panel;  // from the upper edge
    float half = fit.Whole().width / fit.scale / 2 / unit / zoom;
    // ground is measured downwards and the camera's place upwards, so this shift brings his feet
    // to that line at any zoom.
    Vector3 middle{fit.isWide ? 4.2f : 0, stand.y + (ground - height / 2) / unit / zoom, -10};
    camera_->Get<Camera>()->SetSize(height / 2 / unit / zoom);
    camera_->SetLocalPosition(middle);
    veils_[0]->SetLocalPosition({middle.x - half - 1, -1.6f, 1});
    veils_[1]->SetLocalPosition({middle.x + half + 0.5f, -2.3f, 1});
}

void JourneyScene::Light(float seconds) {
    // Pass has to be called before isLit_ is asked; the other way round, dusk would stand still as
    // soon as the scene was lit.
    if (!daylight_.Pass(IsNight(System<TravelSystem>().TimeSpend()), seconds) && isLit_) return;
    isLit_ = true;
    TintAll(GetNode(), daylight_.Upon(landByNight), daylight_.Upon(peopleByNight));
    for (const auto& lit : {nightSky_, lamp_, lampInHand_}) {
        // Off by full day; at dusk they come in as the darkness grows.
        lit->GetNode().SetActive(daylight_.Darkness() > 0);
        lit->SetColor(Color{}.WithAlpha(daylight_.Darkness()));
    }
}

void JourneyScene::Turn(float seconds) {
    const auto& party = System<TravelSystem>().Now().party;
    LookAtLand();
    Light(seconds);
    for (const auto& [wheel, pace] : backdrops_)
        wheel->SetLocalRotation(Rotation::About({0, 0, 1}, party.Angle() * pace));
    bool isChanging = party.State() == TravelRunningState::ChangeRoad;
    for (auto& row : rows_) {
        // During a change the row that the party names goes back and the other comes forward, in
        // two seconds for the whole way. The party must name the other row once the change is
        // over, or both would slide back.
        bool isHis = (row.groundID == party.CurrentGroundID()) != isChanging;
        row.distance = std::clamp(row.distance + (isHis ? -0.5f : 0.5f) * seconds, 0.f, 1.f);
        PlaceRow(row);
        row.wheel->SetLocalRotation(Rotation::About({0, 0, 1}, party.Angle()));
    }
    if (!traveller_) return;
    bool isWalking = isChanging || party.State() == TravelRunningState::GoOn;
    bool isHasty = party.GetMoveType() == TravelMoveType::Running;
    // Standing resets the phase, which brings the mount down to its place of rest. The absolute
    // sine makes hops of at most 0.05, never below it.
    bob_ = isWalking ? bob_ + seconds * (isHasty ? 14 : 8) : 0;
    mount_->SetLocalPosition(mountAt_ + Vector3{0, 0.05f * std::abs(std::sin(bob_))});
    isWalking && !isAfloat_ ? traveller_->Run(isHasty ? 1.f : 0.6f) : traveller_->Stand();
}

void JourneyScene::PlaceRow(Row& row) const {
    // The hub is set so that the rim passes through top: for the near row at -0.56 - 17.5 =
    // -18.06, for the far one at 1.3 - 14.7 = -13.4.
    float size = 1 + (farther - 1) * row.distance, top = stand.y + higher * row.distance;
    row.wheel->SetLocalScale({size, size, 1});
    row.wheel->SetLocalPosition(
        {stand.x, top - radius * size, nearDepth + (farDepth - nearDepth) * row.distance});
}

}  // namespace Vellmoor
