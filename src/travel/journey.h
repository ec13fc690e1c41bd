// All that is known of the one journey that may be under way. It ends with it. What stands in a field is
// saved with the game: see run/saved_journey.h.
#pragma once

#include <vector>

#include "engine/geometry.h"
#include "travel/elements/element_draw.h"
#include "travel/road/road.h"
#include "travel/run/party.h"

namespace Vellmoor {

class TravelGlobalConfig;

NAMED_ENUM(TravelTaskStatus, Failed = -1, Normal, Success);

struct TravelTask {
    FIELD(Text, key);
    FIELD(TravelTaskStatus, status, TravelTaskStatus::Normal);
};

// How things stood when he left, for what he is told at the end.
struct TravelEnterDataRecord {
    FIELD(int32_t, TotalMoneyLiang);
    FIELD(int32_t, Shengwang);
    FIELD(int32_t, WaigongExp);
    FIELD(int32_t, NeigongExp);
    FIELD(int32_t, QinggongExp);
    FIELD(int32_t, ZhihuiExp);
    FIELD(int32_t, GuanliExp);
};

struct Journey {
    // --- What was chosen before it began ---
    Row<TravelGlobalConfig> offer;  // empty for one out of a story
    FIELD(Text, offerKey);
    Row<TravelConfig> road;
    FIELD(bool, isFixMoney);
    FIELD(bool, isFixSupply);
    FIELD(bool, isPersonal);         // he pays from his own purse
    FIELD(bool, hasCooldown, true);  // it costs horse power
    bool displyReadUI = true;        // he packs first
    int32_t paidForSupply = 0, paidExecution = 0;

    // --- The way ---
    FIELD(Shared<Road>, mainRoad);
    FIELD(Shared<Road>, extraRoad);  // there while he is on it
    FIELD(Party::Place, leftMainRoadAt);
    FIELD(Party, party);
    Road::Cell pre;  // whose costs the next step pays
    FIELD(std::vector<DrawnElement>, drawn);
    engine::Vector2 spaceCoords;  // a place of its own, for scripts alone

    // --- What he has, and what it has cost ---
    FIELD(int32_t, supplyCount);
    FIELD(int32_t, carryMoney);
    FIELD(int32_t, timeSpend);
    FIELD(int32_t, horsePowerSpend);
    FIELD(int32_t, travelPoint);
    FIELD(int32_t, gainTravelPoint);
    FIELD(int32_t, cellsToWalk);
    FIELD(std::vector<TravelTask>, tasks);  // in the order in which they were given
    FIELD(TravelEnterDataRecord, record);

    // --- How it ends ---
    bool isBadOver = false, badDoubleCD = false;
    bool isOver = false;  // nothing begins any more

    bool isAtMenu = false;  // nothing is half done

    bool IsConfiged() const { return static_cast<bool>(road); }
    bool IsUnderWay() const { return party.State() != TravelRunningState::None && !isOver; }
    void AddTravelPoint(int32_t points);

    // While he is on a detour, all of it is about that. Empty before it begins.
    const Shared<Road>& CurrentRoad() const { return extraRoad ? extraRoad : mainRoad; }
    Road::Cell CurrentCell() const;
    const TravelConfig& CurrentConfig() const { return *(extraRoad ? extraRoad->Config() : road); }
};

}  // namespace Vellmoor
