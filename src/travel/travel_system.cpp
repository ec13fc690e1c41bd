#include "travel/travel_system.h"

#include <cmath>

#include "base/not_built.h"

namespace Vellmoor {

TravelRunningState TravelSystem::CurrentTravailState() const {
    NotBuilt("TravelSystem.CurrentTravailState");
    return TravelRunningState::None;
}

bool TravelSystem::Configed() const {
    NotBuilt("TravelSystem.Configed");
    return false;
}

bool TravelSystem::DisplyReadUI() const {
    NotBuilt("TravelSystem.DisplyReadUI");
    return false;
}

float TravelSystem::ComputeSupplyPrice(int supplyCount, int targetDistance, int shengwangLv) {
    float load = static_cast<float>(supplyCount) / static_cast<float>(targetDistance);
    return std::pow(1.5f, load - 1) * std::pow(1.2f, static_cast<float>(shengwangLv - 1));
}

void TravelXunPassLogic(int /*number*/) {
    NotBuilt("VellmoorGame.TravelXunPassLogic");
}

}  // namespace Vellmoor
