/*
 * Builds the land of a journey out of nodes, and on every frame sets them to where the party
 * stands in TravelSystem, which is only read. OnFrame first binds the cells, then Turn places
 * camera, light, backgrounds, both rows and the mount. The two steps share isLit_: binding clears
 * it when something new appears, and Light then tints the whole tree in the same frame. SwitchRoad
 * does both for a new road without letting time pass. OnCreate must have run before any of this.
 */
#include "travel/scene/xing_xia_travel_root.h"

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
#include "travel/scene/road_pictures.h"
#include "travel/scene/travel_element_obj.h"
#include "travel/tables/travel_global_config.h"
#include "travel/travel_system.h"

namespace Vellmoor {

using namespace engine;

namespace {

// In units of the world, of which the screen is 19.2 high: where he stands, and the wheel below him.
constexpr Vector2 stand{-1.68f, -0.56f};
constexpr float farther = 0.84f, higher = 1.86f;
constexpr float sizeOfPeople = 1.7f;
constexpr float sizeOfPaper = 5.12f;  // of its picture
const Vector3 muleBehindHim{-2.25f, 0.02f, 0.2f};
constexpr float nearDepth = 8, farDepth = 16;

constexpr Color landByNight{0.5f, 0.57f, 0.72f}, peopleByNight{0.7f, 0.74f, 0.86f};

// All that belongs to the land, and brighter all who are on it.
void TintAll(Node& node, const Color& land, const Color& people) {
    // The choice is made for each node by what it carries itself, and is not handed down to its
    // children. A node without a Figure is left as it is.
    if (auto figure = node.Get<Figure>())
        figure->SetTint(node.Get<Person>() || node.Get<TravelElementObj>() ? people : land);
    for (const auto& child : node.Children()) TintAll(*child, land, people);
}

}  // namespace

void XingXiaTravelRoot::OnCreate() {
    camera_ = Node::Create("camera", &GetNode());
    camera_->Add<Camera>();
    auto& paper = Put("", &GetNode(), {});
    paper.SetSprite("Assets/art/theme/theme.sheet#paper");
    paper_ = &paper.GetNode();
    bool isWide = ScreenFit::Now().isWide;
    float sun = isWide ? 2.6f : 0.34f;  // the light is where he is going
    float sky = isWide ? 2 : 1.9f;      // a larger one is painted in pieces, and holds up frames until then
    PutLarge("sky", sky, {sun, 3.3f, 41});
    // Depth 40 puts it before the day's sky at 41, which it covers as its alpha grows with the
    // darkness.
    nightSky_ = &PutLarge("sky-night", sky, {sun, 3.3f, 40});
    AddBackground(30, 1.7f, 34, 0.12f, {"crag1", "crag2", "crag3", "crag2", "crag1", "crag3"}, 8.6f, 0.86f);
    PutLarge("mist", 2, {0, 1.8f, 32}).GetNode().Add<Figure>();
    AddBackground(23, 1.88f, 30, 0.4f, {"woods1", "woods2", "woods3", "woods4"}, 10, 1);
    // Settled before BuildParty, which chooses between skiff and mule by it; the offer is not
    // asked again later.
    const auto& offer = System<TravelSystem>().Now().offer;
    isAfloat_ = offer && offer->icon == "boat";
    for (size_t i = 0; i < rows_.size(); ++i) {
        const char* groundID = i == 0 ? GroundID::A : GroundID::B;
        rows_[i].ground = &Node::Create(groundID, &GetNode())->Add<TravelGround>();
        rows_[i].ground->Init(groundID);
    }
    BuildParty();
    for (auto& veil : veils_) veil = &PutLarge("veil", 4, {}).GetNode();
    mistBetweenRows_ = &PutLarge("mist", 2, {0, stand.y + higher / 2, nearDepth - 0.5f});
    mistBetweenRows_->GetNode().SetLocalScale({2, 6, 1});
    mistBetweenRows_->GetNode().Add<Figure>();
    daylight_ = Daylight(IsNight(System<TravelSystem>().TimeSpend()) ? 1 : 0);
}

SpriteView& XingXiaTravelRoot::Put(std::string_view sprite, const Handle<Node>& parent, Vector3 place) {
    auto node = Node::Create(sprite, parent);
    node->SetLocalPosition(place);
    auto& view = node->Add<SpriteView>();
    if (!sprite.empty()) view.SetSprite(RoadPicture(sprite));
    return view;
}

SpriteView& XingXiaTravelRoot::PutLarge(std::string_view sprite, float size, Vector3 place) {
    auto& view = Put(sprite, &GetNode(), place);
    view.GetNode().SetLocalScale({size, size, 1});
    return view;
}

// All around, so that the land never ends.
void XingXiaTravelRoot::AddBackground(float size, float top, float depth, float pace,
                                      const std::vector<std::string_view>& sprites, float degrees,
                                      float scale) {
    auto wheel = Node::Create("background", &GetNode());
    // The hub lies one radius below the wanted top, so that the upper rim just touches it.
    wheel->SetLocalPosition({stand.x, top - size, depth});
    wheel->Add<Figure>();
    // Steps of 8.6 degrees make 42 pictures, so six names go round seven times. Starting three
    // steps back puts some of them behind him from the beginning.
    for (size_t i = 0; static_cast<float>(i) * degrees < 360; ++i) {
        auto turn = TravelGround::Ahead((static_cast<float>(i) - 3) * degrees);
        auto& node = Put(sprites[i % sprites.size()], wheel, turn * Vector3{0, size}).GetNode();
        node.SetLocalRotation(turn);
        node.SetLocalScale({scale, scale, 1});
    }
    backgrounds_.push_back({wheel, pace});
}

// A mule follows him; or he stands in a boat, which goes along the bank.
void XingXiaTravelRoot::BuildParty() {
    party_ = Node::Create("party", &GetNode());
    party_->SetLocalPosition({stand.x, stand.y, nearDepth - 1});
    float sinks = isAfloat_ ? 0.75f : 0;
    mountAt_ = isAfloat_ ? Vector3{0, -1.1f, -0.2f} : muleBehindHim;
    auto& mount = Put(isAfloat_ ? "met-skiff" : "met-mule", party_, mountAt_);
    mount.SetMirrored(!isAfloat_);
    mount_ = &mount.GetNode();
    mount_->Add<Figure>();
    lamp_ = &Put("glow", party_, {0.75f, 1.1f - sinks, 0.4f});
    lamp_->GetNode().SetLocalScale({4, 4, 1});
    lampInHand_ = &Put("met-lamp", party_, {0.85f, 0.35f - sinks, -0.1f});
    auto traveller = System<TravelSystem>().TravelRole();
    // The mount and both lights are made before this, since Light uses the lamps even when there
    // is no traveller.
    if (!traveller) return;
    auto node = Node::Create("traveller", party_);
    node->SetLocalPosition({0.15f, -0.1f - sinks, 0});
    node->SetLocalScale({sizeOfPeople, sizeOfPeople, 1});
    traveller_ = &Person::Dress(*node, *traveller);
    traveller_->TurnTo({1, 0});
    traveller_->Stand();
}

// --- The road ---

void XingXiaTravelRoot::SwitchRoad() {
    // The rows jump to their ends without a passage. All tiles are unbound, as a cell of the new
    // road may have the same place as one of the old, and Bind would take it for the same.
    for (auto& row : rows_) {
        row.distance =
            row.ground->GroundID() == System<TravelSystem>().Now().party.CurrentGroundID() ? 0.f : 1.f;
        row.ground->UnbindAll();
    }
    BindTerrainData();
    Turn(0);
}

void XingXiaTravelRoot::BindTerrainData() {
    const auto& now = System<TravelSystem>().Now();
    const auto& road = now.CurrentRoad();
    if (!road) return;
    for (const auto& [ground, distance] : rows_) {
        // Halfway through a change the rows swap near and far, so a cell of both rows is then seen
        // on the other one. Whatever is new has no tint yet, hence isLit_ is cleared.
        if (ground->BindTerrainData(*road, now.party.CurrentTerrainTID(), distance < 0.5f, isAfloat_))
            isLit_ = false;
    }
}

std::vector<XingXiaTravelRoot::Named> XingXiaTravelRoot::WhoWaits() const {
    std::vector<Named> named;
    const auto& party = System<TravelSystem>().Now().party;
    for (const auto& [ground, distance] : rows_) {
        if (ground->GroundID() != party.CurrentGroundID()) continue;
        auto terrain = ground->TerrainOf(party.CurrentTerrainTID());
        if (terrain == nullptr) continue;
        for (const auto& thing : terrain->ElementContent()->Children()) {
            if (!thing->Get<TravelElementObj>()->Removing())
                named.push_back({thing.get(), thing->Name(), {0, -0.55f}});
        }
    }
    return named;
}

XingXiaTravelRoot::Named XingXiaTravelRoot::Goal() const {
    const auto& now = System<TravelSystem>().Now();
    const auto& road = now.CurrentRoad();
    if (!road) return {};
    int32_t here = now.party.CurrentTerrainTID();
    // Before the target this is the target, and from there on the end of the road. From cell 10 a
    // goal at 14 is named, one at 15 not yet, and one already reached no more.
    int32_t goal = here < road->TargetID() ? road->TargetID() : road->OverID();
    if (goal <= here || goal > here + 4) return {};
    auto cell = road->GetTravelTerrainData(GroundID::A, goal);
    auto story = cell ? StoryEventConstruction::GetStoryEvent(cell->xxStoryEventKey) : nullptr;
    auto terrain = rows_[0].ground->TerrainOf(goal);
    if (!story || terrain == nullptr) return {};
    return {terrain->TerrainMain(), std::string(CutAt(story->bookName, '-').second), {0, 2.6f}};
}

// --- From frame to frame ---

void XingXiaTravelRoot::OnFrame() {
    BindTerrainData();
    Turn(TheClock().FrameTime());
}

// The panel is as high on every screen; what is left belongs to the land.
void XingXiaTravelRoot::LookAtLand() {
    constexpr float unit = SpriteView::spriteUnits, panel = 904, usual = Canvas::referenceHeight;
    const auto& fit = ScreenFit::Now();
    float height = fit.view.height / fit.scale;
    // On a narrow screen the land left above the panel, less 200, is measured against the same on
    // a screen of usual height. The clamp keeps a low screen from shrinking the land, and a high
    // one from enlarging it beyond 1.2.
    float zoom = fit.isWide ? 1 : std::clamp((height - panel - 200) / (usual - panel - 200), 1.f, 1.2f);
    float ground = fit.isWide ? height * 0.74f : height - panel;  // from the upper edge
    float half = fit.Whole().width / fit.scale / 2 / unit / zoom, halfHeight = height / 2 / unit / zoom;
    // Puts stand.y exactly as far below the upper edge as ground says. On a narrow view 1920 high
    // that is 1016, or 56 below the middle, so the camera looks 56 / unit / zoom higher than he
    // stands.
    Vector3 middle{fit.isWide ? 4.2f : 0, stand.y + (ground - height / 2) / unit / zoom, -10};
    camera_->Get<Camera>()->SetSize(halfHeight);
    camera_->SetLocalPosition(middle);
    paper_->SetLocalPosition({middle.x, middle.y, 50});
    paper_->SetLocalScale({2 * half / sizeOfPaper, 2 * halfHeight / sizeOfPaper, 1});
    veils_[0]->SetLocalPosition({middle.x - half - 1, -1.6f, 1});
    veils_[1]->SetLocalPosition({middle.x + half + 0.5f, -2.3f, 1});
}

void XingXiaTravelRoot::Light(float seconds) {
    // Pass stands first so that it is given the time of each frame, even while isLit_ is false.
    // The tree is not walked again as long as neither asks for it.
    if (!daylight_.Pass(IsNight(System<TravelSystem>().TimeSpend()), seconds) && isLit_) return;
    isLit_ = true;
    TintAll(GetNode(), daylight_.Upon(landByNight), daylight_.Upon(peopleByNight));
    for (const auto& lit : {nightSky_, lamp_, lampInHand_}) {
        lit->GetNode().SetActive(daylight_.Darkness() > 0);
        lit->SetColor(Color{}.WithAlpha(daylight_.Darkness()));
    }
}

void XingXiaTravelRoot::Turn(float seconds) {
    const auto& party = System<TravelSystem>().Now().party;
    LookAtLand();
    Light(seconds);
    // At a pace of 0.12 the crags turn by 1.2 degrees while the road turns by 10, and so seem far
    // away.
    for (const auto& [wheel, pace] : backgrounds_)
        wheel->SetLocalRotation(Rotation::About({0, 0, 1}, party.Angle() * pace));
    bool isChanging = party.State() == TravelRunningState::ChangeRoad;
    for (auto& row : rows_) {
        // While the road is being changed, the row he still counts as being on moves away and the
        // other comes nearer. Once his row is the other one and the state has ended, both go on in
        // the same direction.
        bool isHis = (row.ground->GroundID() == party.CurrentGroundID()) != isChanging;
        // At half a unit a second a whole change takes two seconds.
        row.distance = std::clamp(row.distance + (isHis ? -0.5f : 0.5f) * seconds, 0.f, 1.f);
        PlaceRow(row);
        // Clear at both ends and full at 0.5. After SwitchRoad the two distances add up to 1, so
        // both rows set the same value.
        mistBetweenRows_->SetColor(Color{}.WithAlpha(4 * row.distance * (1 - row.distance)));
        row.ground->GetNode().SetLocalRotation(Rotation::About({0, 0, 1}, party.Angle()));
    }
    if (!traveller_) return;
    bool isWalking = isChanging || party.State() == TravelRunningState::GoOn;
    bool isHasty = party.GetMoveType() == TravelMoveType::Running;
    // The phase grows by 8 or 14 a second. The absolute sine makes hops of at most 0.05, always
    // measured from mountAt_, so that nothing adds up over time.
    bob_ = isWalking ? bob_ + seconds * (isHasty ? 14 : 8) : 0;
    mount_->SetLocalPosition(mountAt_ + Vector3{0, 0.05f * std::abs(std::sin(bob_))});
    isWalking && !isAfloat_ ? traveller_->Run(isHasty ? 1.f : 0.6f) : traveller_->Stand();
}

void XingXiaTravelRoot::PlaceRow(Row& row) const {
    // At distance 1 the size is 0.84 and the top 1.3, so the hub sinks to 1.3 - 14.7 = -13.4.
    // Taking the radius times the size keeps the rim at top while the wheel shrinks.
    float size = 1 + (farther - 1) * row.distance, top = stand.y + higher * row.distance;
    auto& wheel = row.ground->GetNode();
    wheel.SetLocalScale({size, size, 1});
    wheel.SetLocalPosition(
        {stand.x, top - TravelGround::radius * size, nearDepth + (farDepth - nearDepth) * row.distance});
}

}  // namespace Vellmoor
