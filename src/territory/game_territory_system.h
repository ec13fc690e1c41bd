// The land around the sect: its locations, what is built on them, and by whom.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class BuildingStructure;
class TerritoryLocationSP;

class GameTerritorySystem : public ZRGameSystem {
  public:
    std::string currentEnterScene;  // the place that the player can't leave now; empty when there is none

    std::vector<Shared<TerritoryLocationSP>> GetHallvarLocationList();
    // Where the interaction takes place that is under way; empty when there is none.
    Shared<TerritoryLocationSP> CurrentInteracationLocation();
    Shared<TerritoryLocationSP> GetTerritoryLocationMatchBuildEntityKey(std::string_view key);

    // What stands on it; empty for land that has no building.
    static Shared<const BuildingStructure> GetBuildingStructure(const TerritoryLocationSP& location);

    void RefreshBuildingAndExtensioningPlanTimes(int days);
    void CheackBuildingAndExtensioningFinish();
};

}  // namespace Vellmoor
