#include "ui/screens/guan_li/hall/people_in_yard.h"

#include <algorithm>
#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "role/records/role_kinds.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/tables/role_state_line.h"
#include "role/xiake_system.h"
#include "territory/happenings/people_at_places.h"
#include "territory/places/game_territory_system.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "territory/tables/work_project_table.h"
#include "territory/work/worker_project_system.h"

namespace Vellmoor {

namespace {

constexpr int noPriority = 1'000'000;

std::string WhatHeDoes(const RoleSP& role, const TerritoryLocationSP& place) {
    for (const auto& interaction : place.InteractionTables) {
        if (interaction->InteractionRoleKey == role.Key && interaction->Table())
            return interaction->Table()->desc;
    }
    auto job = System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(role.Key);
    return job && job->Table() ? job->Table()->desc : "";
}

int PriorityOf(RoleSP& role) {
    auto machine = role.RoleStateMachine.Get();
    if (!machine || machine->CurrentStateLineKey().empty()) return noPriority;
    auto line = RoleStateLine::GetStateLine(machine->CurrentStateLineKey());
    return line && !line->priority.empty() ? FromText<int>(line->priority) : noPriority;
}

// Equals keep their order.
std::vector<PersonInYard> FirstByRank(const std::vector<PersonInYard>& people) {
    std::multimap<std::pair<bool, int>, PersonInYard> ranked;
    for (const auto& person : people) {
        bool isGuest = person.role->RoleCtrlValue == RoleControlType::NPC;
        ranked.emplace(std::pair(!isGuest, PriorityOf(*person.role)), person);
    }
    std::vector<PersonInYard> first;
    for (const auto& [rank, person] : ranked) {
        if (first.size() < mostPeopleInYard) first.push_back(person);
    }
    return first;
}

}  // namespace

std::vector<PersonInYard> PeopleInYard() {
    std::vector<PersonInYard> people;
    auto group =
        System<GameTerritorySystem>().GetTerritoryLocationGroup(GameTerritorySystem::HALLVAR_GROUP_KEY);
    if (!group) return people;
    auto leader = System<XiaKeSystem>().GetGlobalXiaKeForKey(XiaKeSystem::userRole);
    for (const auto& place : group->TerritoryMapList) {
        for (const auto& role : PeopleAt(*place)) {
            bool isThere =
                role == leader || std::ranges::find(people, role, &PersonInYard::role) != people.end();
            if (!isThere) people.push_back({role, place, WhatHeDoes(*role, *place)});
        }
    }
    return FirstByRank(people);
}

}  // namespace Vellmoor
