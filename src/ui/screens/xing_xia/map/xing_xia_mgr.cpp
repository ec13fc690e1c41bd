/*
 * Builds the scene of the adventure map and keeps it in step with the run's data, the sect's fame,
 * the clock and the shape of the window. On each frame the walkers are moved first, and then the
 * labels find room around them. A touch is gathered into a list of triggers and told to the rest
 * of the game. When ShowWay is asked about one of them, asked_ holds the reply until a button or
 * another touch leads to Decide, which sends the answer.
 */
#include "ui/screens/xing_xia/map/xing_xia_mgr.h"

#include "adventure/map/map_clock.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/map_places.h"
#include "adventure/map/walkers.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "engine/layout/layouts.h"
#include "engine/stage/sprite_view.h"
#include "engine/widgets/canvas.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "role/records/role_sp.h"
#include "ui/framework/manager/place_beside.h"
#include "world/calendar.h"

namespace Vellmoor {

using engine::Vector2;
using engine::Vector3;

namespace {

constexpr Vector2 sizeOfLand{12.8f, 22.76f};  // in units of the world

// Who it is, where he goes, and how long he can still be met.
std::string ToldOf(const XXMapInteractionSP& interaction) {
    auto who = InteractionMainRole(interaction);
    auto goal = ConfigTable::Get<XXMapLocationTable>(interaction.EndLocation.Get());
    // An empty text is the answer where the role or the goal can't be found.
    if (!who || !goal) return "";
    return Format("{0}，往{1}去，再走{2}天。", {who->Name(), goal->name, interaction.RemainingTime});
}

}  // namespace

void XingXiaMgr::OnOpen() {
    WhileInUse(&XingXiaMgr::OnDataChange);
    WhileInUse(&XingXiaMgr::OnFameChange);
    touches_ =
        engine::TheInput().world.clicked.Add([this](engine::PointerEvent& event) { OnTouch(event.place); });
    WhileInUse(meetBtn->clicked, [this] { Decide(true); });
    WhileInUse(leaveBtn->clicked, [this] { Decide(false); });
    chosenGo->SetActive(false);
    // Taken before ShowWay can move the choice, since HidePath puts it back to this place.
    chosenAt_ = engine::Rect::Of(*chosenGo)->Position();
    PlaceBeside::GiveWay(true);
    BuildScene();
}

void XingXiaMgr::OnShow() {
    PlaceBeside::GiveWay(true);
    // A scene that is still there is merely woken; one that is gone is built again with its places
    // and walkers.
    scene_ ? scene_->SetActive(true) : BuildScene();
}

void XingXiaMgr::OnHide() {
    PlaceBeside::GiveWay(false);
    if (scene_) scene_->SetActive(false);
}

void XingXiaMgr::OnClose() {
    PlaceBeside::GiveWay(false);
    HidePath();
    asked_ = {};
    touches_ = {};
    walkers_.clear();
    places_.clear();
    if (scene_) scene_->Destroy();
}

void XingXiaMgr::BuildScene() {
    // Places and walkers hold nodes of the scene they were made in, so they are made anew with it.
    // The camera has to exist before ReSetMapViewScale reads its view, the places before it scales
    // them, and the ferry, found by AddLand, before the first walker is refreshed.
    walkers_.clear();
    places_.clear();
    scene_ = Node::Create("adventure map");
    camera_ = &Node::Create("camera", scene_)->Add<engine::Camera>();
    rim->SetSprite(Format("Assets/art/map/rim-{0}.png", {GameSeason()}));
    AddLand();
    AddPlaces();
    auto way = Node::Create("way", scene_);
    path_ = &way->Add<engine::LineView>();
    path_->SetWidth(0.08f);
    path_->SetColor(wayColor);
    way->SetLocalPosition({0, 0, 3.5f});  // on the road: over the land and its bridge, below all that stands
    way->SetActive(false);
    ReSetMapViewScale();
    ShowEvents();
    ShowWalkers();
}

void XingXiaMgr::AddLand() {
    constexpr float painted = 17.19f;  // what its pixels would make
    auto land = Node::Create("land", scene_);
    land->SetLocalPosition({0, 0, 5});
    // Both axes take the scale of the width, about 0.745, so the picture keeps its proportions.
    land->SetLocalScale({sizeOfLand.x / painted, sizeOfLand.x / painted, 1});
    land->Add<engine::SpriteView>().SetSprite(Format("Assets/art/map/land-{0}.jpg", {GameSeason()}));
    auto living = engine::LoadLayout("Assets/layouts/XingXiaGo/LivingLand.xml", scene_);
    ferry_ = living->Find("ferry")->Get<Ferry>();
    living->Find("bridge")->Get<engine::SpriteView>()->SetSprite(
        Format("Assets/art/map/bridge-{0}.png", {GameSeason()}));
}

void XingXiaMgr::AddPlaces() {
    for (const auto& tag : XXMapCfg().locations) {
        // A tag gets its item even if none of the scenario's locations belong to it; that item
        // then has nothing to show. The reference holds just for this round, as the next
        // emplace_back may move the items.
        auto& place = places_.emplace_back(tag, scene_);
        for (const auto& key : CurrentScenario().xxMapLocationConfig) {
            auto row = XXMapLocationTable::GetTable(key);
            if (row && row->positionTag == tag.key) place.AddChild(row);
        }
    }
}

void XingXiaMgr::ReSetMapViewScale() {
    auto scale = ViewOfTheMap();
    const auto& view = camera_->View();
    // OnFrame compares the view with this shape and comes back here when it differs.
    shape_ = view.height / view.width;
    engine::ScreenFit::Now().isWide ? LookAtOpenedPlaces(scale) : LookAtOpenedLand(scale);
    LayMistOverItsEdges();
    for (auto& place : places_) place.SetScale(scale);
    for (auto& walker : walkers_) walker.SetScale(scale.elementScale);
}

// A taller window shows more of the mist, not more of the land.
void XingXiaMgr::LookAtOpenedLand(const MapViewScale& scale) {
    constexpr float usual = 16.0f / 9;
    constexpr float lowered = 0.066f;  // since the upper bar hides more
    // The size is half the height that is seen. A window of 20:9 is 1.25 times as tall as the
    // usual one and gets 1.25 times the size, which leaves the width of the land in sight
    // unchanged. Broader windows keep the plain size.
    camera_->SetSize(scale.cameraSize * std::max(1.f, shape_ / usual));
    camera_->GetNode().SetLocalPosition({0, lowered * scale.cameraSize, -15});
}

// In a wide window the bars lie beside the land. It is seen from as near as its highest and its lowest place
// allow, with the slip over the one and the name below the other.
void XingXiaMgr::LookAtOpenedPlaces(const MapViewScale& scale) {
    constexpr float toSlip = 1.1f, toName = 0.2f;  // in units of the world
    constexpr float slipAndNews = 190, name = 70;  // in those of the window
    // Both begin at the middle of the land, so the span is at least 1.3 even where nothing is
    // open, and the division below has no zero.
    float low = 0, high = 0;
    for (const auto& tag : XXMapCfg().locations) {
        if (!scale.IsOpen(SquareOf(tag))) continue;
        float y = XXMapGuides().GetPos(SquareOf(tag)).y;
        low = std::min(low, y), high = std::max(high, y);
    }
    low -= toName, high += toSlip;
    float window = engine::Rect::Of(GetNode())->Height();
    // For places from -3 to 4 the span is -3.2 to 5.1, or 8.3. A window 1090 high leaves 830 for
    // it, 100 to each unit, and the camera's size is 5.45. Its middle is 1.55, raised because the
    // slip's margin is larger than the name's: 1.9 units stay free above and 0.7 below.
    float unit = (window - slipAndNews - name) / (high - low);
    camera_->SetSize(window / 2 / unit);
    camera_->GetNode().SetLocalPosition({0, (low + high + (slipAndNews - name) / unit) / 2, -15});
}

// Where the window shows more than the land, it ends on paper.
void XingXiaMgr::LayMistOverItsEdges() {
    constexpr float thickness = 110;  // it would hide places where no bar does
    auto& window = *engine::Rect::Of(GetNode());
    float unit = window.Height() / 2 / camera_->Size(), lower = camera_->GetNode().LocalPosition().y;
    const auto& fit = engine::ScreenFit::Now();
    float seen = fit.isWide ? fit.Whole().width / fit.scale : window.Width();
    float aside = (window.Width() - std::min(seen, sizeOfLand.x * unit)) / 2;
    // The gap between land and window, in units of the window. At 50 to a unit the land is 1138
    // high; in a window of 1280 that leaves 71 at each end. A camera raised by 0.5 makes it 96
    // above and 46 below. Where the window isn't wide, the rim never reaches beyond it.
    auto beyond = [&](float moved) {
        return std::max(fit.isWide ? -thickness : 0.f,
                        (window.Height() - sizeOfLand.y * unit) / 2 + moved * unit);
    };
    engine::Rect::Of(rim->GetNode())->SetMargin({aside, beyond(-lower), aside, beyond(lower)});
}

void XingXiaMgr::ShowEvents() {
    for (auto& place : places_) {
        place.DisplyFirst(nameTag, homeTag);  // scenes show places that nobody knew
        place.RefreshInteraction(slip);
    }
}

void XingXiaMgr::ShowWalkers() {
    auto isThere = [](const XXMapInteractionSP& interaction) {
        return TypeOf(interaction) == XXMapInteractionType::Role &&
               interaction.InteractionState == XXMapInteractionState::Running;
    };
    const auto& map = System<XingXiaGoSystem>();
    // Those who are gone leave first, and Remove has to come before the erasing, as it destroys
    // the node. Then the days of those who stay are renewed, and last the new ones are added, who
    // write their own days when they are made.
    std::erase_if(walkers_, [&](MapRoleItem& walker) {
        auto interaction = map.GetXXMapInteraction(walker.Key());
        bool isGone = !interaction || !isThere(*interaction);
        if (isGone) walker.Remove();
        return isGone;
    });
    for (auto& walker : walkers_) walker.RefreshInteraction();
    for (const auto& interaction : map.GetXXMapInteractions()) {
        bool isKnown =
            std::ranges::find(walkers_, interaction->Key.Get(), &MapRoleItem::Key) != walkers_.end();
        if (isKnown || !isThere(*interaction)) continue;
        // A newcomer needs his scale at once, because ReSetMapViewScale reaches the walkers just
        // when the view or the fame changes.
        walkers_.emplace_back(interaction, scene_, walkerSign).SetScale(ViewOfTheMap().elementScale);
    }
}

void XingXiaMgr::OnFrame() {
    const auto& clock = System<MapClock>();
    if (camera_ && camera_->View().height / camera_->View().width != shape_) ReSetMapViewScale();
    // While the clock is held, or the day has run to its end at 1, walkers keep their places and
    // stand.
    bool isTimePassing = !clock.IsHeld() && clock.DayProgress() < 1;
    for (auto& walker : walkers_) walker.Refresh(clock.DayProgress(), isTimePassing, *ferry_);
    if (camera_) MakeRoomForLabels();
}

// What waits is read first; whose name finds no room is passed by soon.
void XingXiaMgr::MakeRoomForLabels() {
    // Room is given out afresh on each frame, since walkers move. Their bodies are entered before
    // any label asks, so that labels can be laid around them.
    LabelRoom room(LandInSight());
    for (const auto& walker : walkers_)
        if (walker.IsSeen()) room.Keep(walker.Body());
    for (auto& place : places_) place.Slip().InsistOnRoom(room, *camera_);
    for (auto& walker : walkers_) walker.Sign().InsistOnRoom(room, *camera_);
    told_.InsistOnRoom(room, *camera_);
    for (auto& place : places_) place.Name().TakeRoom(room, *camera_);
}

engine::Area XingXiaMgr::LandInSight() const {
    const auto& rect = *engine::Rect::Of(*inSight);
    auto local = rect.Local();
    // Two opposite corners go from the layout over the screen into the world, because labels are
    // measured against things of the scene.
    auto low = camera_->ToWorld(rect.ToScreen({local.x, local.y}));
    auto high = camera_->ToWorld(rect.ToScreen({local.Right(), local.Top()}));
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

void XingXiaMgr::OnTouch(Vector2 pixel) {
    if (!scene_ || !scene_->IsActive()) return;
    XXMapTouch touch;
    auto add = [&](const auto& item) {
        if (auto trigger = item.TriggerAt(pixel, *camera_)) touch.triggers.push_back(*trigger);
    };
    std::ranges::for_each(walkers_, add);
    std::ranges::for_each(places_, add);
    // The look back is taken just where nothing lies under the finger now, so a place or walker
    // that was really hit comes first.
    if (touch.triggers.empty()) {
        for (const auto& walker : walkers_) {
            if (auto trigger = walker.TriggerLatelyAt(pixel, *camera_)) touch.triggers.push_back(*trigger);
        }
    }
    told_.Remove();
    // With no question open, a touch is told, or the place is described if nothing waits there.
    // With one open, touching the chosen walker means yes and touching nothing means no; touching
    // something else leaves the question as it is.
    if (touch.triggers.empty() && !asked_) return TellOfPlace(pixel);
    if (!asked_) return Tell(touch);
    // Whoever is chosen waits until he is touched again.
    bool isHe =
        std::ranges::find(touch.triggers, asked_->key, &XXInteractionTrigger::key) != touch.triggers.end();
    if (isHe || touch.triggers.empty()) Decide(isHe);
}

// Time goes on meanwhile: there is nothing to decide.
void XingXiaMgr::TellOfPlace(Vector2 pixel) {
    constexpr float toRead = 4;
    auto touched =
        std::ranges::find_if(places_, [&](const auto& place) { return place.IsUnder(pixel, *camera_); });
    if (touched == places_.end()) return;
    told_ = MapLabel(placeTold, touched->GetNode(), {0, 0.75f});
    told_.Write("toldText", touched->Told());
    // The tween serves as a timer that takes the text away again; toldFor_ keeps hold of it.
    toldFor_ = engine::Tween(told_.GetNode(), toRead, {}).OnComplete([this] { told_.Remove(); });
}

void XingXiaMgr::Decide(bool meets) {
    // The question is taken out and its way hidden before the reply is sent. If the answer leads
    // straight to another ShowWay, that new question isn't wiped away here.
    auto asked = std::exchange(asked_, {});
    HidePath();
    if (asked) asked->reply.Send(meets);
}

void XingXiaMgr::ShowWay(const ShowWayOfXXMapInteraction& asked,
                         const ReplyTo<ShowWayOfXXMapInteraction>& reply) {
    asked_ = {asked.interaction->Key.Get(), reply};
    auto row = TableOf(*asked.interaction);
    chosenText->SetText(row ? row->title : "");
    chosenWay->SetText(ToldOf(*asked.interaction));
    chosenGo->SetActive(true);
    auto now = PlaceOfWalker(*asked.interaction, System<MapClock>().DayProgress());
    // Somebody more than one unit below the middle of the view would lie behind the choice, so it
    // is raised for him.
    bool isLow = now && now->place.y < camera_->GetNode().Position().y - 1;
    engine::Rect::Of(*chosenGo)->SetPosition(chosenAt_ + Vector2{0, isLow ? chosenAbove : 0});
    auto points = WayAhead(*asked.interaction, System<MapClock>().DayProgress());
    // A line needs two points. With fewer the choice is still offered, just without a way.
    if (points.size() < 2) return;
    path_->SetPoints(points);
    path_->GetNode().SetActive(true);
}

// The choice goes back to its place: the next ten days, in the same window, begin from there.
void XingXiaMgr::HidePath() {
    chosenGo->SetActive(false);
    engine::Rect::Of(*chosenGo)->SetPosition(chosenAt_);
    if (path_) path_->GetNode().SetActive(false);
}

}  // namespace Vellmoor
