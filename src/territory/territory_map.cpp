/*
 * The two generating functions only pass their keys on to NotBuilt, while GetSctiptTargetLocation
 * turns a script's target into a location by asking GameTerritorySystem.
 */
#include "territory/territory_map.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/not_built.h"
#include "territory/game_territory_system.h"
#include "territory/records/territory_location_sp.h"

namespace Vellmoor {

void GenerateTerritoryGroup(std::string_view sceneKey, std::string_view configGroupKey,
                            std::string_view groupKey) {
    NotBuilt("VellmoorGame.GenerateTerritoryGroup", {sceneKey, configGroupKey, groupKey});
}

void GenerateTerritoryScene(std::string_view sceneKey) {
    NotBuilt("VellmoorGame.GenerateTerritoryScene", {sceneKey});
}

Shared<TerritoryLocationSP> GetSctiptTargetLocation(std::string_view targetKey) {
    if (targetKey.empty()) return nullptr;
    auto& land = ZRGameSystemManager::GetGameSystem<GameTerritorySystem>();
    // Where no location is being interacted with, the placeholder falls through and is looked up
    // below like the key of a building.
    if (targetKey == "[$InteractionBuild]") {
        if (auto location = land.CurrentInteracationLocation()) return location;
    }
    return land.GetTerritoryLocationMatchBuildEntityKey(targetKey);
}

}  // namespace Vellmoor
