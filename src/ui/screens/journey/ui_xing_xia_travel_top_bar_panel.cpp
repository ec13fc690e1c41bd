/*
 * Keeps the traveller's state in view during a journey and opens the windows about him, his tasks
 * and the exploration. Messages about resources and health make ShowTraveller write all its labels
 * anew from TravelSystem. Spoken text and rising lines hang over the party once FollowParty has
 * given them a node to follow. Rising lines are queued in waiting_ by their message and shown one
 * at a time by OnFrame.
 */
#include "ui/screens/journey/ui_xing_xia_travel_top_bar_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "engine/loop/clock.h"
#include "engine/stage/overhead.h"
#include "fighters/battle_atrribute.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/health.h"
#include "role/records/role_sp.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/journey/ui_xing_xia_explore_info_pop_up_panel.h"

namespace Vellmoor {

namespace {

// The least time that a rising line stays before the next one replaces it or the label is emptied.
constexpr float secondsOfHUD = 1.6f;

TravelSystem& Travel() {
    return System<TravelSystem>();
}

}  // namespace

void UIXingXiaTravelTopBarPanel::OnOpen() {
    WhileInUse(detailBtn->clicked, [this] { LookAtTraveller(false); });
    WhileInUse(bagBtn->clicked, [this] { LookAtTraveller(true); });
    WhileInUse(taskBtn->clicked, [] { ZRUIManager::Instance().OpenUI<UIXingXiaExploreInfoPopUpPanel>(); });
    WhileInUse(exploreBtn->clicked,
               [] { ZRUIManager::Instance().OpenUI<UIXingXiaExploreRateInfoPopUpPanel>(); });
    WhileInUse(paceBtn->clicked, &UIXingXiaTravelTopBarPanel::WalkOrRunning);
    // These four name no source: the type of message is taken from the parameter of the handler.
    WhileInUse(&UIXingXiaTravelTopBarPanel::OnResChange);
    WhileInUse(&UIXingXiaTravelTopBarPanel::OnHpChange);
    WhileInUse(&UIXingXiaTravelTopBarPanel::OnHUDText);
    WhileInUse(&UIXingXiaTravelTopBarPanel::OnDialogue);
    // Lines left from an earlier journey must not rise over this one.
    waiting_.clear();
    hudText->SetText("");
    speech->SetActive(false);
    ShowTraveller();
    ShowPace();
}

// Both follow the same node, with different offsets to keep speech and rising lines apart.
void UIXingXiaTravelTopBarPanel::FollowParty(const Handle<Node>& party) {
    speech->Get<engine::Overhead>()->Follow(party, {0.6f, 4.1f});
    hudText->GetNode().Get<engine::Overhead>()->Follow(party, {0.3f, 3.4f});
}

void UIXingXiaTravelTopBarPanel::ShowTraveller() {
    auto traveller = Travel().TravelRole();
    if (!traveller) return;
    head->Bind(traveller->LiHuiData);
    nameText->SetText(traveller->Name());
    hpFill->SetFill(XiaKeExtension::GetHpPrecent(*traveller));
    hpText->SetText(
        Format("{0}/{1}", {traveller->Hp.Get(), XiaKeExtension::BattleAttr(*traveller).GetMaxHp()}));
    std::string attributes;
    // The attributes are looked up by these Chinese names, so the strings are keys as well as
    // labels.
    for (const char* name : {"智慧", "管理", "外功", "内功", "轻功"})
        attributes +=
            Format("{0}{1}　", {name, XiaKeExtension::GetXiaKeAttributeNumberForChinese(*traveller, name)});
    attributeText->SetText(attributes);
    pointText->SetText(Format("游历点 {0}", {Travel().Now().travelPoint}));
    // Where the journey has no exploration rate, both the text and its button are hidden.
    exploreText->GetNode().SetActive(Travel().HasExploreRate());
    exploreBtn->GetNode().SetActive(Travel().HasExploreRate());
    exploreText->SetText(Format("探索度 {0}% ›", {Travel().ExploreRate()}));
}

void UIXingXiaTravelTopBarPanel::ShowPace() {
    paceText->SetText(Travel().Now().party.GetMoveType() == TravelMoveType::Running ? "赶路" : "步行");
}

void UIXingXiaTravelTopBarPanel::WalkOrRunning() {
    // The system switches the pace; the label then reads it back, so it shows what was really set.
    Travel().TravelWalkOrRunning();
    ShowPace();
}

void UIXingXiaTravelTopBarPanel::LookAtTraveller(bool showBag) {
    auto traveller = Travel().TravelRole();
    if (!traveller) return;
    // His details and bag open only while the journey pauses; in any other state the player gets a
    // tip instead.
    if (Travel().CurrentTravailState() != TravelRunningState::Pause)
        return UIUtility::OpenSystemPopUpPanelTips("侠客正在忙碌...");
    UIUtility::OpenLookRoleDetail(traveller, {}, {}, showBag);
}

void UIXingXiaTravelTopBarPanel::OnDialogue(const TravelDialogueText& told) {
    // An empty text is the sign that the talk is over, and hides the bubble.
    speech->SetActive(!told.text.empty());
    speechText->SetText(told.text);
}

void UIXingXiaTravelTopBarPanel::OnFrame() {
    if (!hudText) return;  // it has gone with the party: the game is over, and the window goes next
    // The time runs on while nothing waits, so a line that comes after a quiet spell appears on
    // the next frame. If two come together then, the second follows about 1.6 seconds later, and
    // the label is emptied 1.6 seconds after that.
    secondsShown_ += engine::TheClock().FrameTime();
    if (secondsShown_ < secondsOfHUD) return;
    if (waiting_.empty()) return hudText->SetText("");
    hudText->SetText(waiting_.front());
    waiting_.erase(waiting_.begin());
    secondsShown_ = 0;
}

}  // namespace Vellmoor
