// Journeys of a single role: the road, its supplies and what waits on it.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(TravelRunningState, None, Inited, Ready, GoOn, Pause, ChangeRoad, ChangeToExtraRoad, Action,
           AVGStory, AVGCompetition, Transaction, Battle, ArrayEnd, Over);

class TravelSystem : public ZRGameSystem {
  public:
    TravelRunningState CurrentTravailState() const;
    bool Configed() const;      // where it leads is known
    bool DisplyReadUI() const;  // the player prepares himself before it begins

    // A unit of supply costs more the more of them are carried for the distance, and the better known the
    // sect.
    static float ComputeSupplyPrice(int supplyCount, int targetDistance, int shengwangLv);
};

// What ten days change for those who are on the road.
void TravelXunPassLogic(int number = 1);

}  // namespace Vellmoor
