/*
 * Sends the leader on at most one journey per call and plays it to the end without windows.
 * TravelOnce feeds the donkey, chooses, pays and walks, then books the silver and the strength
 * that is left. That strength is kept here between journeys and handed over through
 * CurrentHorsePower, which is written before the journey and read back after it. Walk drives the
 * travel system frame by frame, and DoSomething decides wherever it stands still.
 */
#include "round/developers/unseen_journeys.h"

#include "adventure/stories/live_story.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/errors.h"
#include "base/format.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"
#include "round/developers/meanwhile.h"
#include "round/developers/unseen_scenes.h"
#include "sect/hallvar_system.h"
#include "travel/offers.h"
#include "travel/records/travel_global_sp.h"
#include "travel/run/costs.h"
#include "travel/tables/travel_global_config.h"
#include "travel/tables/travel_terrain_element_interaction.h"
#include "travel/travel_requests.h"
#include "travel/travel_system.h"

namespace Vellmoor {

namespace {

constexpr int priceOfStableAndDonkey = 220, strengthOfDonkey = 60, strengthInTenDays = 8, reserve = 150;

TravelSystem& Travel() {
    return System<TravelSystem>();
}

HallvarSystem& Sect() {
    return System<HallvarSystem>();
}

using UnseenWindows = Unseen<ShowTravel, ShowExploreShop, ShowTravelSummary, ShowTravelOver>;

}  // namespace

void UnseenJourneys::FeedDonkey() {
    // The reserve has to remain after the purchase, so he buys from 370 liang on.
    if (!hasDonkey_ && Sect().GetHallvarMoney().liang >= priceOfStableAndDonkey + reserve) {
        Sect().ChangeHallvarMoney(Sign::Minus, priceOfStableAndDonkey);
        hasDonkey_ = true;
        power_ = strengthOfDonkey;
    }
    // Capped at full strength: 40 becomes 48, but 55 becomes 60 and not 63. One just bought is
    // full already and stays so.
    if (hasDonkey_) power_ = std::min(strengthOfDonkey, power_ + strengthInTenDays);
    GameRuntimeData::Instance()->CurrentHorsePower = power_;
}

// The one that he knows least. He waits until the donkey is up to it.
Row<TravelGlobalConfig> UnseenJourneys::Choose() {
    Row<TravelGlobalConfig> chosen;
    for (const auto& offer : GameRuntimeData::Instance()->UnlockedTravelInfo) {
        auto travel = TravelGlobalConfig::GetTravailConfig(offer->Key.Get());
        if (!travel || !offer->CanExecuteCurrentXun) continue;
        // Among equals the first offer stays, as only a smaller count replaces it. A journey that
        // he never made gets an entry of 0 here.
        if (!chosen || timesOn_[travel->key] < timesOn_[chosen->key]) chosen = travel;
    }
    // Only the chosen one is tested. If it can't begin he stays at home, and doesn't fall back on
    // a journey he knows better.
    return chosen && TravelOffers::CanBegin(*chosen) ? chosen : nullptr;
}

engine::RoutineOf<std::string> UnseenJourneys::TravelOnce() {
    FeedDonkey();
    auto travel = Choose();
    // Read after FeedDonkey, so the price of stable and donkey isn't charged to this journey.
    // Whatever is paid from here on lowers what it has brought.
    int before = Sect().GetHallvarMoney().liang;
    if (!travel || !Leader() || before < reserve / 2) co_return "";
    if (!TravelOffers::SendOn(*travel, Leader())) co_return "";
    const auto& now = Travel().Now();
    // One supply for each unit of the way: a distance of 12 means 12 supplies. Where the supplies
    // are fixed they stay as they are.
    if (!now.isFixSupply) Travel().ChangeSupply(Sign::Becomes, now.CurrentConfig().GetSumDistance());
    std::vector<TakenArticle> nothing;
    if (!Travel().PayForJourney(nothing)) co_return "";
    co_await Walk();
    ++timesOn_[travel->key];
    power_ = GameRuntimeData::Instance()->CurrentHorsePower;
    int brought = Sect().GetHallvarMoney().liang - before;
    earned += brought;
    ++count;
    co_return Format("{0}，银两{1}", {travel->showName, brought});
}

engine::Routine UnseenJourneys::Walk() {
    UnseenWindows unseen;
    UnseenScenes scenes(UnseenScenes::Likes::WhateverComesFirst);
    bool isHome = false;
    Meanwhile<LiveStory> cards([](const LiveStory&) { return StoryEnd::GoesOn; });
    // Both answers must be in place before StartTravel. The handler writes to isHome by reference,
    // so isHome is declared first and outlives it.
    Meanwhile<LeaveTravel> home([&isHome](const LeaveTravel&) { isHome = true; });
    Travel().StartTravel();
    constexpr int patience = 6'000;
    // One update per frame, and no more than 6000 of them: a journey that never asks to leave ends
    // in the error below, with the cell where it stopped, instead of holding up the year.
    for (int i = 0; i < patience && !isHome; ++i) {
        if (Travel().AcceptsInteraction() && Travel().CurrentTravailState() != TravelRunningState::GoOn)
            DoSomething();
        Travel().Update(1, 1);
        co_await engine::NextFrame();
    }
    if (!isHome)
        throw Error(Format("he stands on cell {0}, and nothing leads on", {Travel().CurrentTerrainTID()}));
}

// Whatever needs a window he leaves alone.
void UnseenJourneys::DoSomething() {
    auto cell = Travel().Now().CurrentCell();
    for (size_t i = 0; cell && i < cell->interationItemList.size(); ++i) {
        const auto& item = cell->interationItemList[i];
        const std::string script = item.data->configScript;
        bool isSimple = script == "Normal" || script.starts_with("Random");
        // What he has done once he leaves alone, except on a cell with barrierStop, where he may
        // do it again.
        bool isNew = item.currentInteractionCount == 0 || cell->barrierStop;
        // TravelInteraction stands last because it acts, while the others only ask. If it gives
        // false, the next item has its turn.
        if (isSimple && isNew && Travel().SupplyCount() >= item.data->SupplySpend() &&
            Travel().TravelInteraction(i))
            return;
    }
    // Reached only when no item here could be done. He changes the road only where he can't go on.
    if (Travel().CanGoOn()) return Travel().TravelGoOn();
    Travel().TravelChangeRoad(true);
}

}  // namespace Vellmoor
