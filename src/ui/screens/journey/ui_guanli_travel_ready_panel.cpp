/*
 * Lists the journeys on offer as cards and sends someone out on one. OnOpen shows the horses'
 * strength, drops offers that have passed and adds a card for each that is left. A card's button
 * starts Choose, which checks the journey, asks who goes, hands the first of those chosen to
 * TravelOffers and then loads the travel state. A refusal at either check is shown as text and
 * leaves the player here.
 */
#include "ui/screens/journey/ui_guanli_travel_ready_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "articles/stable.h"
#include "base/format.h"
#include "game/records/game_runtime_data.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "travel/offers.h"
#include "travel/records/travel_global_sp.h"
#include "travel/tables/travel_global_config.h"
#include "travel/travel_system.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

// The offer gives what changes, such as the time left, and the config what is fixed. A journey
// without a region key gets no line about exploration.
void TravelCardItem::Bind(const TravelGlobalConfig& travel, const TravelGlobalSP& offer) {
    Title->SetText(travel.showName);
    Desc->SetText(travel.desc);
    Icon->SetSprite("Assets/art/icons/" + travel.icon + ".svg");
    AttrDesc->SetText(Format("消耗行动力：{0}\n目的地距离：{1}\n最低消耗马力：{2}{3}",
                             {travel.ExecutionSpend(), travel.Distance(), travel.MinHorsePowerCost(),
                              travel.OncePerXun() ? "\n每旬只可筹备一次" : ""}));
    auto region = travel.ExploreRateConfigKey();
    AttrExtraDesc->SetText(
        Format("剩余时间：{0}旬", {offer.LeftXun.Get()}) +
        (region.empty()
             ? ""
             : Format("\n探索度：{0}%", {GameRuntimeData::Instance()->GetTravelExploreRate(region)})));
    // One flag decides both whether the button can be pressed and what it says, so the two cannot
    // disagree.
    ReadyBtn->SetInteractable(offer.CanExecuteCurrentXun);
    readyText->SetText(offer.CanExecuteCurrentXun ? "筹备" : "冷却中");
}

void UIGuanliTravelReadyPanel::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    ShowHorseInfo();
    // Cards from an earlier opening would otherwise stand beside the new ones.
    DestroyAllWidget<TravelCardItem>();
    // This has to come before the list is read, or offers that have run out would still get a
    // card.
    TravelOffers::CheckAndRemovePassedTravel();
    const auto& offers = GameRuntimeData::Instance()->UnlockedTravelInfo;
    noTravel->SetActive(offers.empty());
    for (const auto& offer : offers) AddCard(offer);
}

// Strength below zero is shown in red, while a maximum below zero adds the note on overloading;
// the two are judged apart.
void UIGuanliTravelReadyPanel::ShowHorseInfo() {
    int now = GameRuntimeData::Instance()->CurrentHorsePower, most = GetEquipedHorseMaxPower();
    auto power = std::to_string(now);
    horseText->SetText(
        Format("可用马力：{0}/{1}{2}\n马力恢复速度：{3}/旬\n提供额外负重：{4}",
               {now < 0 ? "<color=red>" + power + "</color>" : power, most, most < 0 ? "（超载）" : "",
                GetEquipedHorseMaxRecoverPower(), GetEquipedHorseMaxWeight()}));
}

void UIGuanliTravelReadyPanel::AddCard(const Shared<TravelGlobalSP>& offer) {
    auto travel = TravelGlobalConfig::GetTravailConfig(offer->Key.Get());
    // An offer whose key has no config gets no card. Choose relies on this and uses the config
    // without asking again.
    if (!travel) return;
    auto& item = AddWidget<TravelCardItem>(card, cardContent);
    item.Bind(*travel, *offer);
    // The key is copied into the handler, so a later click does not depend on the references used
    // here.
    WhileInUse(item.ReadyBtn->clicked, [this, key = travel->key] { Start(Choose(key)); });
}

// The key is taken by value because the routine waits for the player, and what the caller passed
// may be gone by then.
engine::Routine UIGuanliTravelReadyPanel::Choose(std::string key) {
    auto travel = TravelGlobalConfig::GetTravailConfig(key);
    // Asked before the heroes are shown, so that nobody is picked for a journey that cannot begin.
    if (auto ready = TravelOffers::CanBegin(*travel); !ready) {
        UIUtility::DisplyPopUpText(ready.Why());
        co_return;
    }
    auto chosen = co_await Ask(PickRoles{.selectRoles = System<XiaKeSystem>().GetXiaKeMembers(),
                                         .maxSelectCount = travel->MaxRoleCount(),
                                         .infoType = PickRolesInfo::Interaction,
                                         .isSortable = true,
                                         .title = Format("{0}：谁去？", {travel->showName})});
    // Closing the choice and confirming it with nobody picked both end here, before anything is
    // sent.
    if (!chosen || chosen->empty()) co_return;
    if (auto sent = TravelOffers::SendOn(*travel, chosen->front()); !sent) {
        UIUtility::DisplyPopUpText(sent.Why());
        co_return;
    }
    // Reached only once SendOn has succeeded, so the travel state is not loaded for a journey that
    // was refused.
    GameLoadingState::LoadGameStatus(GameStatus::Travel, true);
}

}  // namespace Vellmoor
