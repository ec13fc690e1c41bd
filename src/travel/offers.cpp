/*
 * Keeps the list of journeys on offer, held in GameRuntimeData, and sends a hero on one of them.
 * Renew counts the offers down, and CheckAndRemovePassedTravel takes out those that have reached
 * zero. CanBegin only answers a question, while SendOn takes payment and hands over to
 * TravelSystem. ProcessTravelSP then lets the offer rest or removes it.
 */
#include "travel/offers.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/find.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/records/game_runtime_data.h"
#include "game/texts/tag_translation.h"
#include "role/condition/execution_points.h"
#include "role/records/role_sp.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "travel/records/travel_global_sp.h"
#include "travel/tables/travel_global_config.h"
#include "travel/travel_system.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor::TravelOffers {

namespace {

void Lapse(const TravelGlobalConfig& travel) {
    if (!travel.feedbackInfo.empty()) UIUtility::OpenSystemPopUpPanelTips(travel.feedbackInfo);
    for (const auto& line : Lines(travel.feedbackEvent)) System<GameScriptSystem>().ExcuteGameScript(line);
}

}  // namespace

// What follows may offer others, so it goes through the list as it was.
void CheckAndRemovePassedTravel() {
    auto& offers = GameRuntimeData::Instance()->UnlockedTravelInfo;
    for (const auto& offer : std::vector(offers.Get())) {
        if (offer->LeftXun > 0) continue;
        auto travel = ConfigTable::Get<TravelGlobalConfig>(offer->Key.Get());
        if (!travel) {
            // An offer whose row is gone stays in the list, and is logged again at the next check.
            GameDebug::LogError(Format("出现存档中有TravelSp但是没有对应TravelKey的现象：PK:{0},Key{1}",
                                       {offer->Key, offer->Key}));
            continue;
        }
        // Out of the list first, so that the scripts run by Lapse already find it gone.
        offers.Remove(offer);
        Lapse(*travel);
    }
}

Verdict CanBegin(const TravelGlobalConfig& travel) {
    bool isStrong = GameRuntimeData::Instance()->CurrentHorsePower >= travel.MinHorsePowerCost();
    return isStrong ? Verdict::Yes() : Verdict::No("当前马力小于最低消耗马力，无法筹备此远行！");
}

// Horse power isn't looked at here, so CanBegin has to be asked first. Both refusals come before
// anything is paid or changed.
Verdict SendOn(const TravelGlobalConfig& travel, const Shared<RoleSP>& hero) {
    int32_t cost = travel.ExecutionSpend();
    if (XiaKeExtension::GetXiaKeExecution(*hero) < cost) return Verdict::No("派遣侠客行动力不足");
    if (!ConditionsHold(travel.jumpCondition, hero))
        return Verdict::No(VellmoorGameUtility::TranslationDescMatchLabel(travel.notSatisfiedInfo, hero));
    XiaKeExtension::ChangeXiaKeExecution(*hero, -cost, false);
    System<TravelSystem>().ConfirmTravelWorker(hero);
    System<TravelSystem>().ConfigGlobalTravel(TravelGlobalConfig::GetTravailConfig(travel.key), cost);
    return Verdict::Yes();
}

void ProcessTravelSP(const TravelGlobalConfig& travel) {
    auto& offers = GameRuntimeData::Instance()->UnlockedTravelInfo;
    auto offer = FindByKey(offers, travel.key);
    if (!offer)
        return GameDebug::Log(Format("出现错误！对应远行配置：{0}未找到对应的存档SavePojo", {travel.key}));
    // The mark holds until Renew lifts it; where the offer is removed as well, it no longer
    // matters.
    if (travel.OncePerXun()) offer->CanExecuteCurrentXun = false;
    if (travel.FinishRemove()) offers.Remove(offer);
}

void Renew() {
    for (const auto& offer : GameRuntimeData::Instance()->UnlockedTravelInfo) {
        auto travel = ConfigTable::Get<TravelGlobalConfig>(offer->Key.Get());
        if (travel && travel->OncePerXun()) offer->CanExecuteCurrentXun = true;
        // Counts down even for an offer without a row. One with LeftXun 1 gets to 0 here and
        // lapses at the next CheckAndRemovePassedTravel.
        offer->LeftXun -= 1;
    }
}

}  // namespace Vellmoor::TravelOffers
