// What a step costs, before it is taken: in supplies and in time.
#pragma once

#include <cstdint>

namespace Vellmoor {

struct Journey;

struct TravelCost {
    int32_t supply, time;
};

TravelCost CostOfStep(const Journey& journey);  // forward
TravelCost CostOfChangingRoad(const Journey& journey);

// What all supplies for a journey cost in liang. Nothing where somebody else brings them.
int32_t ComputeSupplySumPrice(const Journey& journey);
// A unit of supply costs more the more of them are carried for the distance, and the better known the sect.
float ComputeSupplyPrice(int supplyCount, int targetDistance, int shengwangLv);

}  // namespace Vellmoor
