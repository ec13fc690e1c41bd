/*
 * Works out what a step, a change of road and the packed supplies cost.
 */
#include "travel/run/costs.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/rounding.h"
#include "sect/hallvar_system.h"
#include "travel/journey.h"

namespace Vellmoor {

TravelCost CostOfStep(const Journey& journey) {
    // A cost that isn't fixed is -1 and counts as 1, while a fixed 0 stays free.
    auto orOne = [](int32_t cost) { return cost < 0 ? 1 : cost; };
    return journey.pre ? TravelCost{orOne(journey.pre->costSupply), orOne(journey.pre->costTime)}
                       : TravelCost{1, 1};
}

// Whoever has nothing to eat is slower.
TravelCost CostOfChangingRoad(const Journey& journey) {
    return journey.supplyCount < 1 ? TravelCost{0, 5} : TravelCost{2, 2};
}

int32_t ComputeSupplySumPrice(const Journey& journey) {
    if (journey.isFixSupply) return 0;
    float price = ComputeSupplyPrice(journey.supplyCount, journey.CurrentConfig().GetTargetDistance(),
                                     System<HallvarSystem>().GetShengWangLv());
    return Round(price * static_cast<float>(journey.supplyCount));
}

float ComputeSupplyPrice(int supplyCount, int targetDistance, int shengwangLv) {
    // 20 supplies over a distance of 10 make a load of 2, so at level 1 each costs 1.5 and all of
    // them 30. The distance must not be 0.
    float load = static_cast<float>(supplyCount) / static_cast<float>(targetDistance);
    return Power(1.5f, load - 1) * Power(1.2f, shengwangLv - 1);
}

}  // namespace Vellmoor
