/*
 * Each method hands its own name to NotBuilt and reads none of its arguments. Those with a result
 * then return a fixed one: no project, an empty list, false, 0 or a refusal. None of them touches
 * workerDic_, so an answer doesn't depend on what was added or removed before. The text for a
 * member's duty and the estimate of pay both take their answers from here.
 */
#include "territory/work/worker_project_system.h"

#include "base/not_built.h"

namespace Vellmoor {

// The last three numbers are level, duration and position. All are int, so the compiler doesn't
// notice when two of them are swapped.
void WorkerProjectSystem::AddWorkProject(std::string_view, const TerritoryLocationSP&, int, int, int) {
    NotBuilt("WorkerProjectSystem.AddWorkProject");
}

// Takes the place by its id. NotBuilt gets the same label as from the overload above, so the label
// alone doesn't tell which one was called.
void WorkerProjectSystem::AddWorkProject(std::string_view, std::string_view, int, int, int) {
    NotBuilt("WorkerProjectSystem.AddWorkProject");
}

void WorkerProjectSystem::RemoveWorkProject(std::string_view, const TerritoryLocationSP&) {
    NotBuilt("WorkerProjectSystem.RemoveWorkProject");
}

void WorkerProjectSystem::RemoveWorkProject(std::string_view, std::string_view) {
    NotBuilt("WorkerProjectSystem.RemoveWorkProject");
}

void WorkerProjectSystem::RemoveWorkProject(std::string_view) {
    NotBuilt("WorkerProjectSystem.RemoveWorkProject");
}

void WorkerProjectSystem::RemoveWorkProjectMatchSeries(std::string_view) {
    NotBuilt("WorkerProjectSystem.RemoveWorkProjectMatchSeries");
}

void WorkerProjectSystem::RemoveWorkProjectMatchSeries(std::string_view, std::string_view) {
    NotBuilt("WorkerProjectSystem.RemoveWorkProjectMatchSeries");
}

void WorkerProjectSystem::RemoveWorkProjects(const TerritoryLocationSP&) {
    NotBuilt("WorkerProjectSystem.RemoveWorkProjects");
}

// The result is an empty pointer, so callers have to test it before they use it.
WorkerProjectSystem::Project WorkerProjectSystem::GetWorkeProject(std::string_view) const {
    NotBuilt("WorkerProjectSystem.GetWorkeProject");
    return {};
}

WorkerProjectSystem::Project WorkerProjectSystem::GetWorkeProject(std::string_view, std::string_view) const {
    NotBuilt("WorkerProjectSystem.GetWorkeProject");
    return {};
}

WorkerProjectSystem::Projects WorkerProjectSystem::GetWorkeProjectMatchSeries(std::string_view) const {
    NotBuilt("WorkerProjectSystem.GetWorkeProjectMatchSeries");
    return {};
}

WorkerProjectSystem::Projects WorkerProjectSystem::GetWorkeProjectMatchSeries(std::string_view,
                                                                              std::string_view) const {
    NotBuilt("WorkerProjectSystem.GetWorkeProjectMatchSeries");
    return {};
}

WorkerProjectSystem::Projects WorkerProjectSystem::GetWorkeProjectMatchLocation(std::string_view) const {
    NotBuilt("WorkerProjectSystem.GetWorkeProjectMatchLocation");
    return {};
}

WorkerProjectSystem::Projects WorkerProjectSystem::GetWorkeProjectMatchLocation(
    const TerritoryLocationSP&) const {
    NotBuilt("WorkerProjectSystem.GetWorkeProjectMatchLocation");
    return {};
}

bool WorkerProjectSystem::LocationHasAnyWork(const TerritoryLocationSP&) const {
    NotBuilt("WorkerProjectSystem.LocationHasAnyWork");
    return false;
}

// BusyWith takes the empty result as "no job" and goes on to the places and the behaviour states.
WorkerProjectSystem::Project WorkerProjectSystem::GetWorkProjectSPMatchWorker(std::string_view) const {
    NotBuilt("WorkerProjectSystem.GetWorkProjectSPMatchWorker");
    return {};
}

// The answer is a refusal whatever the project and the role. WhoSuits strikes out those who are
// refused before it compares anybody.
Verdict WorkerProjectSystem::CanWork(const WorkProjectSP&, RoleSP&) {
    NotBuilt("WorkerProjectSystem.CanWork");
    return Verdict::No("");
}

// The role isn't entered in workerDic_, so asking GetWorkProjectSPMatchWorker for him afterwards
// still gives no job.
void WorkerProjectSystem::AddWorkerToWorkProject(const Project&, RoleSP&) {
    NotBuilt("WorkerProjectSystem.AddWorkerToWorkProject");
}

void WorkerProjectSystem::RemoveWorkerToWorkProject(std::string_view) {
    NotBuilt("WorkerProjectSystem.RemoveWorkerToWorkProject");
}

void WorkerProjectSystem::AddWorkReport(std::string_view, std::string_view, int) {
    NotBuilt("WorkerProjectSystem.AddWorkReport");
}

// PayOfWork hands this to Payday as the work level, from where it goes on to
// ComputeBehaviorWorkMoney.
int WorkerProjectSystem::GetWorkerProjectFinalLv(const WorkProjectSP&) const {
    NotBuilt("WorkerProjectSystem.GetWorkerProjectFinalLv");
    return 0;
}

int WorkerProjectSystem::GetWorkerProjectFinalPosition(const WorkProjectSP&) const {
    NotBuilt("WorkerProjectSystem.GetWorkerProjectFinalPosition");
    return 0;
}

int WorkerProjectSystem::GetWorkerProjectFinalCost(const WorkProjectSP&) const {
    NotBuilt("WorkerProjectSystem.GetWorkerProjectFinalCost");
    return 0;
}

// A constant of its own, not worked out from GetWorkerProjectFinalPosition and the number of
// workers.
int WorkerProjectSystem::GetWorkerIdlePosition(const WorkProjectSP&) const {
    NotBuilt("WorkerProjectSystem.GetWorkerIdlePosition");
    return 0;
}

void WorkerProjectSystem::UpdateWorkTimes(int) {
    NotBuilt("WorkerProjectSystem.UpdateWorkTimes");
}

// No duration is read or lowered, so a call leaves limited jobs and those with -1 alike.
void WorkerProjectSystem::RefreshWorkProjectDuration() {
    NotBuilt("WorkerProjectSystem.RefreshWorkProjectDuration");
}

// workerDic_ stays as it is: after Clear has emptied it, this call doesn't fill it again.
void WorkerProjectSystem::RefreshWorkProjectDic() {
    NotBuilt("WorkerProjectSystem.RefreshWorkProjectDic");
}

void WorkerProjectSystem::Remove(const Project&) {
    NotBuilt("WorkerProjectSystem.Remove");
}

}  // namespace Vellmoor
