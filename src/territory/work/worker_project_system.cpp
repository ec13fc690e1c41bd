#include "territory/worker_project_system.h"

#include "base/not_built.h"

namespace Vellmoor {

void WorkerProjectSystem::UpdateWorkTimes(int days) {
    NotBuilt("WorkerProjectSystem.UpdateWorkTimes", {days});
}

void WorkerProjectSystem::RefreshWorkProjectDuration() {
    NotBuilt("WorkerProjectSystem.RefreshWorkProjectDuration");
}

}  // namespace Vellmoor
