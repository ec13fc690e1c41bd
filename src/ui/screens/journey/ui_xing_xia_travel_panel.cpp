/*
 * Runs the screen of a journey under way: the scene, the map, the numbers, the story text and the
 * choices. OnOpen subscribes to the journey's events, creates the scene if there is none and draws
 * the road. After that events drive it: a new cell refreshes map, name tags and numbers, and
 * control messages change the text, the picture or the menu. The menu is rebuilt whole each time
 * from the party's state and cell. A choice calls back into TravelSystem, and shakes if that is
 * refused.
 */
#include "ui/screens/journey/ui_xing_xia_travel_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/stage/overhead.h"
#include "engine/widgets/widget_tweens.h"
#include "game/texts/tag_translation.h"
#include "role/records/role_sp.h"
#include "travel/run/costs.h"
#include "travel/scene/xing_xia_travel_root.h"
#include "travel/tables/travel_terrain_element_interaction.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/place_beside.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

namespace {

constexpr float lettersASecond = 70;
constexpr engine::Color tooDear{0.95f, 0.55f, 0.45f}, white{1, 1, 1};
constexpr char ink[] = "Assets/art/theme/theme.sheet#button";
constexpr char cinnabar[] = "Assets/art/theme/theme.sheet#button-pressed";

TravelSystem& Travel() {
    return System<TravelSystem>();
}

}  // namespace

// --- A choice ---

void TravelChoice::Bind(const Offer& offer, std::function<bool()> choose) {
    // A cost of zero hides its part of the button. Being too dear only changes the colour; the
    // button can still be pressed, and the answer of choose decides.
    TitleText->SetText(offer.title);
    supplyGo->SetActive(offer.supply > 0);
    timeGo->SetActive(offer.time > 0);
    SpendText->SetText(std::to_string(offer.supply));
    SpendText->SetColor(offer.isAffordable ? white : tooDear);
    TimeSpendText->SetText(std::to_string(offer.time));
    GetNode().Find("face")->Get<Image>()->SetSprite(offer.leadsOn ? cinnabar : ink);
    WhileInUse(button->clicked, [this, choose = std::move(choose)] {
        if (!choose()) Start(Shake());
    });
}

// Four shifts of 0.04 seconds each make 0.16 seconds. The place is read first and set again at the
// end, so the button comes to rest where it began.
engine::Routine TravelChoice::Shake() {
    auto& rect = *engine::Rect::Of(GetNode());
    auto place = rect.Position();
    for (float way : {8.f, -8.f, 5.f, -5.f}) {
        rect.SetPosition(place + engine::Vector2{way, 0});
        co_await engine::Seconds(0.04f);
    }
    rect.SetPosition(place);
}

// --- The panel ---

void UIXingXiaTravelPanel::OnOpen() {
    WhileInUse(&UIXingXiaTravelPanel::OnControl);
    WhileInUse(&UIXingXiaTravelPanel::OnRefreshMenu);
    WhileInUse(&UIXingXiaTravelPanel::OnResChange);
    WhileInUse(&UIXingXiaTravelPanel::OnEnterTerrain);
    WhileInUse(&UIXingXiaTravelPanel::OnExitTerrain);
    WhileInUse(&UIXingXiaTravelPanel::OnOtherRoad);
    // A scene that is still there is kept, so there are never two for one panel.
    if (!scene_) {
        scene_ = Node::Create("journey");
        scene_->Add<XingXiaTravelRoot>();
    }
    PlaceBeside::GiveWay(true);
    HideMenu();
    ShowPicture("");
    Describe("");
    // Comes last because it switches the road in the scene made above.
    ShowRoad();
}

// Can be called only after OnOpen, which creates the scene.
engine::Handle<engine::Node> UIXingXiaTravelPanel::Party() const {
    return scene_->Get<XingXiaTravelRoot>()->Party();
}

// Undoes OnOpen: the GiveWay that was set there is taken back and the scene goes with the panel.
void UIXingXiaTravelPanel::OnClose() {
    PlaceBeside::GiveWay(false);
    if (scene_) scene_->Destroy();
    HideMenu();
}

void UIXingXiaTravelPanel::ShowRoad() {
    const auto& road = Travel().Now().CurrentRoad();
    if (!road) return;
    // The scene changes first, since the name tags below are hung on what stands in it. CreateMap
    // in turn must precede ShowParty, which colours the marks it makes.
    scene_->Get<XingXiaTravelRoot>()->SwitchRoad();
    roadMap->CreateMap(*road);
    roadMap->ShowParty(Travel().Now());
    NameWhoWaits();
    ShowNumbers();
}

void UIXingXiaTravelPanel::ShowNumbers() {
    const auto& now = Travel().Now();
    const auto& road = now.CurrentRoad();
    if (!road) return;
    supplyText->SetText(std::to_string(now.supplyCount));
    timeText->SetText(std::to_string(now.timeSpend));
    moneyText->SetText(std::to_string(Travel().CarryMoney()));
    int32_t here = now.party.CurrentTerrainTID();
    // Counts one supply for each cell up to the road's end: at cell 12 of a road that ends at 20,
    // 8 are enough and 7 turn the number to the other colour.
    bool lasts = now.supplyCount >= road->OverID() - here;
    supplyText->SetColor(lasts ? enoughColor : tooLittleColor);
    // From the goal on, the distance is that to the road's end, if the road goes on beyond it.
    // With the goal at 12 and the end at 20, cell 5 shows 7 to the goal, and cell 12 shows 8 to
    // the sect.
    bool goesHome = here >= road->TargetID() && road->OverID() > road->TargetID();
    distanceTitle->SetText(goesHome ? "距离门派" : "距离目的地");
    distanceText->SetText(std::to_string((goesHome ? road->OverID() : road->TargetID()) - here));
}

void UIXingXiaTravelPanel::OnEnterTerrain(const TravelEnterTerrain&) {
    roadMap->ShowParty(Travel().Now());
    NameWhoWaits();
    ShowNumbers();
}

void UIXingXiaTravelPanel::OnControl(const UITravelPanelCtr& told) {
    using enum TravelPanelControl;
    switch (told.control) {
        case Desc:
            return Describe(
                VellmoorGameUtility::TranslationDescMatchLabel(told.value, Travel().TravelRole()));
        case Pic:
            return ShowPicture(told.value);
        case Feedback:
            // Effects gather in one line, parted by a wide space, until the next description
            // clears them.
            effects_ += (effects_.empty() ? "" : "　") + told.value;
            return effectText->SetText(effects_);
        case OnSelectRoad:
            return OfferRoads();
        // Both messages lead to the same full rebuild, which looks up for itself what can be done
        // now.
        case CheackInteractionBtnEnable:
        case GoOrPauseSetActive:
            return OfferMenu();
        case HideInteractionMenu:
            return HideMenu();
        default:
            return;
    }
}

void UIXingXiaTravelPanel::Describe(const std::string& text) {
    // An earlier text may still be typing into this label, and two at once would write over each
    // other.
    typing_.Kill();
    // The time grows with the text, so the pace stays the same: 140 characters take 2 seconds.
    typing_ = engine::TypeOut(*descText, text, static_cast<float>(CharacterCount(text)) / lettersASecond);
    effects_.clear();
    effectText->SetText("");
}

void UIXingXiaTravelPanel::ShowPicture(const std::string& name) {
    pic->SetActive(!name.empty());
    // With an empty name the picture is hidden and its old sprite stays.
    if (!name.empty()) picImage->SetSprite(GetStoryCarPicture(name));
}

// Over what stands in the land, and as long as it does.
void UIXingXiaTravelPanel::NameWhoWaits() {
    for (const auto& tag : tags_) {
        // A tag may already be gone, so each is asked for before it is destroyed.
        if (tag) tag->Destroy();
    }
    tags_.clear();
    auto hang = [this](const Handle<Node>& original, const XingXiaTravelRoot::Named& thing) {
        // What has no node or no name gets no tag; this also covers a road without a goal to show.
        if (!thing.node || thing.name.empty()) return;
        auto tag = original->Copy(original->Parent());
        tag->GetBelow<Label>()->SetText(thing.name);
        tag->Get<engine::Overhead>()->Follow(thing.node, thing.above);
        tag->SetActive(true);
        tags_.push_back(tag);
    };
    const auto& scene = *scene_->Get<XingXiaTravelRoot>();
    for (const auto& thing : scene.WhoWaits()) hang(nameTag, thing);
    hang(goalTag, scene.Goal());
}

// --- What can be chosen ---

void UIXingXiaTravelPanel::HideMenu() {
    DestroyAllWidget<TravelChoice>();
    // These are copies made by LeavePlaceEmpty. The original noChoice is only hidden, as it is
    // needed for later copies.
    for (const auto& place : left_) place->Destroy();
    left_.clear();
    noChoice->SetActive(false);
}

void UIXingXiaTravelPanel::AddChoice(const TravelChoice::Offer& offer, std::function<bool()> choose) {
    AddWidget<TravelChoice>(choice, choices).Bind(offer, std::move(choose));
}

void UIXingXiaTravelPanel::OfferRoads() {
    HideMenu();
    auto cost = CostOfStep(Travel().Now());
    AddChoice({"走上边这条路", cost.supply, cost.time, true, true}, [] {
        Travel().TravelGoOn();
        return true;
    });
    // The party is set going first and then changes over; the result of the change is what the
    // button answers with.
    AddChoice({"走下边这条路", cost.supply, cost.time, true, true}, [] {
        Travel().TravelGoOn();
        return Travel().TravelChangeRoad(false);
    });
}

void UIXingXiaTravelPanel::OnRefreshMenu(const TravelRefreshInteractionMenu&) {
    OfferMenu();
}

// A party that is ready gets the choice of roads, one that pauses gets the cell's menu, and in
// other states the menu stays empty.
void UIXingXiaTravelPanel::OfferMenu() {
    HideMenu();
    const auto& now = Travel().Now();
    auto cell = now.CurrentCell();
    if (now.party.State() == TravelRunningState::Ready) return OfferRoads();
    if (!cell || now.party.State() != TravelRunningState::Pause) return;
    // The index is handed on as the number for TravelInteraction, so it has to count entries that
    // are not offered too.
    for (size_t i = 0; i < cell->interationItemList.size(); ++i)
        AddInteraction(cell->interationItemList[i], i);
    // Runs after the interactions, whose places it counts, and before the detour and the way on,
    // whose side it settles.
    if (cell->enableChangeRoad || Travel().CanGoOn()) KeepSides(cell->enableChangeRoad);
    if (cell->enableChangeRoad) {
        auto cost = CostOfChangingRoad(now);
        AddChoice({"绕路", cost.supply, cost.time}, [] { return Travel().TravelChangeRoad(true); });
    }
    if (!Travel().CanGoOn()) return;
    auto cost = CostOfStep(now);
    AddChoice({"前进", cost.supply, cost.time, now.supplyCount >= cost.supply, true}, [] {
        // Asked again at the click, because the journey may have moved on since the menu was
        // built.
        if (!Travel().AcceptsInteraction()) return false;
        Travel().TravelGoOn();
        return true;
    });
}

// A thumb that walks on without looking finds the detour always on the left, and the way on on the right.
void UIXingXiaTravelPanel::KeepSides(bool canChangeRoad) {
    // Two choices make a row, so an even count means the next is on the left. With 3 places taken
    // and a detour to come, a filler takes the right; with 2 taken and only the way on, it takes
    // the left. With 3 taken and no detour none is needed.
    bool isLeftNext = (GetWidgetList<TravelChoice>().size() + left_.size()) % 2 == 0;
    noChoice->SetActive(isLeftNext != canChangeRoad);
    noChoice->MoveToFront();
}

void UIXingXiaTravelPanel::AddInteraction(const ElementInteractionItem& item, size_t number) {
    if (!item.IsOffered()) {
        // An interaction already used leaves a gap, while one that was never used and is not
        // offered takes no place at all.
        if (item.currentInteractionCount > 0) LeavePlaceEmpty();
        return;
    }
    int32_t supply = item.data->SupplySpend();
    bool isAffordable = Travel().SupplyCount() >= supply;
    // Whether it can be paid is settled when the menu is built; if not, the click is refused
    // without calling TravelInteraction.
    AddChoice({item.data->TitleName(), supply, item.data->TimeSpend(), isAffordable},
              [=] { return isAffordable && Travel().TravelInteraction(number); });
}

// What is done goes, but nothing else comes under a finger that is already on its way.
void UIXingXiaTravelPanel::LeavePlaceEmpty() {
    // The copy is kept in left_, so that KeepSides counts it as a place and HideMenu can destroy
    // it. It has to be switched on, as HideMenu has hidden the original.
    left_.push_back(noChoice->Copy(noChoice->Parent()));
    left_.back()->SetActive(true);
}

}  // namespace Vellmoor
