/*
 * Finds what stands on a location by way of two tables: the location's BuildEntityKey names a
 * BuildEntity, and the structure of that entity names the BuildingStructure. GetBuildingStructure
 * uses no state of the system, so it can be called without an object of it.
 */
#include "territory/game_territory_system.h"

#include "base/not_built.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/building_structure.h"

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

Shared<const BuildingStructure> GameTerritorySystem::GetBuildingStructure(
    const TerritoryLocationSP& location) {
    auto entity = BuildEntity::GetBuildEntity(location.BuildEntityKey);
    // A key without an entity gives null before any structure is looked up, so the caller has to
    // test the result.
    return entity ? BuildingStructure::GetBuildingStructure(entity->structure) : nullptr;
}

void GameTerritorySystem::RefreshBuildingAndExtensioningPlanTimes(int days) {
    NotBuilt("GameTerritorySystem.RefreshBuildingAndExtensioningPlanTimes", {days});
}

void GameTerritorySystem::CheackBuildingAndExtensioningFinish() {
    NotBuilt("GameTerritorySystem.CheackBuildingAndExtensioningFinish");
}

}  // namespace Vellmoor
