/*
 * Puts together the roles at a location from three sources in turn: its garrison, the workers of
 * its projects and its shown interactions. All keys go through one lambda, which drops empty keys,
 * keys without a role and roles already listed, so a role keeps the place of its first source.
 */
#include "territory/happenings/people_at_places.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/happenings/seen_doing.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

std::vector<Shared<RoleSP>> PeopleAt(TerritoryLocationSP& location) {
    std::vector<Shared<RoleSP>> people;
    auto add = [&](const Text& key, bool npcFirst) {
        if (key.empty()) return;
        auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(key, npcFirst);
        if (role && std::ranges::find(people, role) == people.end()) people.push_back(role);
    };
    add(location.GarrisonRole(), false);
    for (const auto& project : System<WorkerProjectSystem>().GetWorkeProjectMatchLocation(location)) {
        for (const auto& worker : project->Workers) {
            // A worker whose state puts him elsewhere stays in the project's list, but JobAtHand
            // gives nothing for him and he is left out.
            if (JobAtHand(worker->WorkerKey)) add(worker->WorkerKey, false);
        }
    }
    for (const auto& interaction : location.InteractionTables) {
        if (!interaction->InteractionRoleKey.Get().empty() && IsInteractionShown(*interaction))
            add(interaction->InteractionRoleKey, true);
    }
    return people;
}

}  // namespace Vellmoor
