/*
 * Chooses a line that tells what a role is doing and keeps it for the current ten days. The
 * candidates come from his job and, when those are used up, from the interaction where he is met.
 * LastTimes::Doings() is the shared memory: SeenDoing first looks there for a line that is still
 * his, and otherwise draws one and writes it back.
 */
#include "territory/happenings/seen_doing.h"

#include <algorithm>
#include <iterator>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "game/random_element_sets.h"
#include "places/location_interactions.h"
#include "role/memory/last_times.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/tables/role_state_table.h"
#include "role/xiake_system.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "territory/tables/work_project_table.h"
#include "work/worker_project_system.h"
#include "world/calendar.h"
#include "world/text_now.h"

namespace Vellmoor {

namespace {

using Doings = std::vector<std::string>;

Doings AtHisJob(std::string_view workerKey) {
    auto project = JobAtHand(workerKey);
    auto row = project ? project->Table() : nullptr;
    return row ? Lines(row->seen) : Doings();
}

Doings WhereHeIsMet(std::string_view roleKey) {
    auto interaction = GetInteractionMatchRoleKey(roleKey);
    auto row = interaction ? interaction->Table() : nullptr;
    if (!row) return {};
    auto doings = TextsNow(row->descNow, row->desc);
    AddLines(doings, row->seen);
    return doings;
}

LastTimes::Last LastTime(const std::string& doing) {
    return LastTimes::Doings().Of(doing);
}

bool HasRested(const std::string& doing) {
    constexpr int halfAYear = 180;
    int last = LastTime(doing).day;
    // Day 0 stands for a line not seen so far. One seen on day 20 has rested from day 200 on.
    return last == 0 || Today() - last >= halfAYear;
}

// A job has only so much to show: then come such things as everybody does at work.
Doings WhatHeMayDo(std::string_view roleKey) {
    auto doings = AtHisJob(roleKey);
    // For an empty list none_of is true, so somebody without a job gets the lines of the place
    // where he is met.
    if (std::ranges::none_of(doings, HasRested))
        std::ranges::copy(WhereHeIsMet(roleKey), std::back_inserter(doings));
    return doings;
}

int XunOf(int day) {
    constexpr int xun = 10;
    // Taking off one day first makes days 1 to 10 block 0 and days 11 to 20 block 1.
    return (day - 1) / xun;
}

}  // namespace

Shared<WorkProjectSP> JobAtHand(std::string_view workerKey) {
    auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(workerKey);
    auto machine = role ? role->RoleStateMachine.Find() : nullptr;
    auto state = machine ? ConfigTable::Get<RoleStateTable>(machine->CurrentStateKey()) : nullptr;
    if (state && state->position != "WorkPlace") return nullptr;
    return System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(workerKey);
}

std::string SeenDoing(std::string_view roleKey) {
    auto doings = WhatHeMayDo(roleKey);
    if (doings.empty()) return "";
    auto isStillAtIt = [&](const std::string& doing) {
        auto last = LastTime(doing);
        return last.from == roleKey && XunOf(last.day) == XunOf(Today());
    };
    auto doing = std::ranges::find_if(doings, isStillAtIt);
    if (doing != doings.end()) return *doing;
    RandomElementSets pool("手上的事");
    for (const auto& each : doings) pool.AddElment("", each, 1);
    auto drawn = pool.GetLongestAgo([](const std::string& each) { return LastTime(each).day; });
    // Without this entry the next call within the same ten days would draw again, and his line
    // could change.
    LastTimes::Doings().Remember(drawn->key, Today(), roleKey);
    return drawn->key;
}

}  // namespace Vellmoor
