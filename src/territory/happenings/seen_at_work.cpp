/*
 * Picks one line from the text of a worker's project. JobAtHand yields the project only if the
 * worker's state allows it, and SeenAtWork turns the date and his position among the workers into
 * a line number.
 */
#include "territory/happenings/seen_at_work.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/tables/role_state_table.h"
#include "role/xiake_system.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "territory/work/worker_project_system.h"
#include "world/calendar.h"

namespace Vellmoor {

Shared<WorkProjectSP> JobAtHand(std::string_view workerKey) {
    auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(workerKey);
    auto machine = role ? role->RoleStateMachine.Find() : nullptr;
    auto state = machine ? ConfigTable::Get<RoleStateTable>(machine->CurrentStateKey()) : nullptr;
    // Without a state he counts as at work; only a state with another position rules it out.
    if (state && state->position != "WorkPlace") return nullptr;
    return System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(workerKey);
}

std::string SeenAtWork(std::string_view workerKey) {
    constexpr int period = 10;
    auto project = JobAtHand(workerKey);
    auto row = project ? project->Table() : nullptr;
    if (!row || row->seen.empty()) return "";
    auto place = std::ranges::find(project->Workers, project->GetWorker(workerKey));
    auto lines = Split(row->seen, "\n");
    // With three lines, the second worker on day 25 gets 25 / 10 + 1 = 3, and 3 % 3 = 0 is the
    // first line.
    auto turn = static_cast<size_t>(Today() / period + (place - project->Workers.begin()));
    return lines[turn % lines.size()];
}

}  // namespace Vellmoor
