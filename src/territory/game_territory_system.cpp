#include "territory/game_territory_system.h"

#include "base/not_built.h"
#include "territory/records/territory_location_sp.h"

namespace Vellmoor {

std::vector<Shared<TerritoryLocationSP>> GameTerritorySystem::GetHallvarLocationList() {
    NotBuilt("GameTerritorySystem.GetHallvarLocationList");
    return {};
}

Shared<TerritoryLocationSP> GameTerritorySystem::CurrentInteracationLocation() {
    NotBuilt("GameTerritorySystem.CurrentInteracationLocation");
    return nullptr;
}

Shared<TerritoryLocationSP> GameTerritorySystem::GetTerritoryLocationMatchBuildEntityKey(
    std::string_view key) {
    NotBuilt("GameTerritorySystem.GetTerritoryLocationMatchBuildEntityKey", {key});
    return nullptr;
}

void GameTerritorySystem::RefreshBuildingAndExtensioningPlanTimes(int days) {
    NotBuilt("GameTerritorySystem.RefreshBuildingAndExtensioningPlanTimes", {days});
}

void GameTerritorySystem::CheackBuildingAndExtensioningFinish() {
    NotBuilt("GameTerritorySystem.CheackBuildingAndExtensioningFinish");
}

}  // namespace Vellmoor
