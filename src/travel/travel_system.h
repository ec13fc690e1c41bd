// Journeys of a single role: the road, its supplies and what waits on it.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class TravelSystem : public ZRGameSystem {
  public:
    // A unit of supply costs more the more of them are carried for the distance, and the better known the
    // sect.
    static float ComputeSupplyPrice(int supplyCount, int targetDistance, int shengwangLv);
};

}  // namespace Vellmoor
