// The jobs that members of the sect can be sent to: who works where, and for how long the job is still there.
// All of it lies in the saved jobs. What the work pays: work_rewards.h.
#pragma once

#include <functional>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "base/verdict.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;
class WorkProjectSP;

class WorkerProjectSystem : public ZRGameSystem {
  public:
    using Project = Shared<WorkProjectSP>;
    using Projects = std::vector<Project>;

    // --- Jobs come and go; with a job its workers are free. A duration of -1 is for ever. ---

    void AddWorkProject(std::string_view wpKey, TerritoryLocationSP& location, int lv, int duration,
                        int position);
    // The first one of that key, there or anywhere.
    void RemoveWorkProject(std::string_view wpKey, TerritoryLocationSP& location);
    void RemoveWorkProject(std::string_view wpKey);
    void RemoveWorkProjectMatchSeries(std::string_view series, TerritoryLocationSP& location);
    void RemoveWorkProjectMatchSeries(std::string_view series);

    // --- Which there are; empty without a match ---

    Project GetWorkeProject(std::string_view wpKey, TerritoryLocationSP& location) const;
    Project GetWorkeProject(std::string_view wpKey) const;
    Projects GetWorkeProjectMatchSeries(std::string_view series, TerritoryLocationSP& location) const;
    Projects GetWorkeProjectMatchSeries(std::string_view series) const;
    Projects GetWorkeProjectMatchLocation(TerritoryLocationSP& location) const;
    bool LocationHasAnyWork(TerritoryLocationSP& location) const;
    Project GetWorkProjectSPMatchWorker(std::string_view workerKey) const;
    // Both have been sent to the same place, be it for different jobs.
    bool WorkInOnePlace(const RoleSP& role, const RoleSP& other) const;

    // --- Workers. Each has one job at the most. ---

    Verdict CanWork(const WorkProjectSP& project, RoleSP& role) const;
    void AddWorkerToWorkProject(const Project& project, RoleSP& role);
    void RemoveWorkerToWorkProject(std::string_view roleKey);
    void AddWorkReport(std::string_view worker, std::string_view name, int count);

    // --- With the effects of the place, and of all places ---

    int GetWorkerProjectFinalLv(const WorkProjectSP& project) const;        // 1 to 5
    int GetWorkerProjectFinalPosition(const WorkProjectSP& project) const;  // places for workers, 1 to 5
    int GetWorkerProjectFinalCost(const WorkProjectSP& project) const;      // action points of each worker
    int GetWorkerIdlePosition(const WorkProjectSP& project) const;          // can be below 0

    // --- Time ---

    void UpdateWorkTimes(int days);
    void RefreshWorkProjectDuration();  // each xun

    // --- For who only has the id of a place, as strategy trees do ---

    void AddWorkProject(std::string_view wpKey, std::string_view locationID, int lv, int duration,
                        int position);
    void RemoveWorkProject(std::string_view wpKey, std::string_view locationID);

  private:
    void Remove(const Project& project);
    void RemoveFirst(const Projects& projects);
    Projects Where(const std::function<bool(const WorkProjectSP&)>& isOne) const;
};

}  // namespace Vellmoor
