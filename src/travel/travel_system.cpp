#include "travel/travel_system.h"

#include <cmath>

namespace Vellmoor {

float TravelSystem::ComputeSupplyPrice(int supplyCount, int targetDistance, int shengwangLv) {
    float load = static_cast<float>(supplyCount) / static_cast<float>(targetDistance);
    return std::pow(1.5f, load - 1) * std::pow(1.2f, static_cast<float>(shengwangLv - 1));
}

}  // namespace Vellmoor
