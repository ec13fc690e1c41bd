#include "territory/happenings/seen_at_work.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"
#include "territory/work/worker_project_system.h"
#include "world/calendar.h"

namespace Vellmoor {

std::string SeenAtWork(std::string_view workerKey) {
    constexpr int period = 10;
    auto project = System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(workerKey);
    auto row = project ? project->Table() : nullptr;
    if (!row || row->seen.empty()) return "";
    auto place = std::ranges::find(project->Workers, project->GetWorker(workerKey));
    auto lines = Split(row->seen, "\n");
    auto turn = static_cast<size_t>(Today() / period + (place - project->Workers.begin()));
    return lines[turn % lines.size()];
}

}  // namespace Vellmoor
