// The real game on a land of its own: the scenario's, or whatever a test builds there.
#pragma once

#include "app/core/systems/zr_game_system_manager.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "territory/building/building_system.h"
#include "territory/map/territory_map.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

// Gives tests short ways to the systems of a running game and to places and members made on the
// spot. Add writes a place through the same script call that describes land, while AddMember puts
// a bare role straight into the runtime data. Tests then pass these handles to the systems behind
// Map, Work, Building and Sect.
class Land : public RunningGame {
  protected:
    using Place = Shared<TerritoryLocationSP>;

    static GameTerritorySystem& Map() { return System<GameTerritorySystem>(); }
    static WorkerProjectSystem& Work() { return System<WorkerProjectSystem>(); }
    static BuildingSystem& Building() { return System<BuildingSystem>(); }
    static HallvarSystem& Sect() { return System<HallvarSystem>(); }

    static Place At(std::string_view building) {
        return Map().GetTerritoryLocationMatchBuildEntityKey(building);
    }
    // A building of the sect's own, on a new plot.
    static Place Add(const std::string& building, const std::string& team = "岭下木匠") {
        // Add("铁匠棚") gives "BuildEntityID:门派,铁匠棚,平地,岭下木匠". An empty team drops the last field with
        // its comma, which is how tests get a ruin or a bare plot.
        GenerateTerritoryWithSctipt(
            "HallvarScene", "HallvarGroup",
            "BuildEntityID:门派," + building + ",平地" + (team.empty() ? "" : "," + team));
        auto places = Map().GetTerritoryMapList();
        // Relies on the new place being last in the list.
        return places.back();
    }
    // One who belongs to the sect.
    static Shared<RoleSP> AddMember(const std::string& key) {
        // Sets a key, a name and membership and nothing else; attributes, money or a state machine
        // are up to the test. Keys should differ, since jobs and interactions name people by key.
        auto role = MakeShared<RoleSP>();
        role->Key = Text(key);
        role->SuffixName = Text(key);
        role->RoleCtrlValue = RoleControlType::Member;
        GameRuntimeData::Instance()->XiaKeMembers.push_back(role);
        return role;
    }
};

}  // namespace Vellmoor
