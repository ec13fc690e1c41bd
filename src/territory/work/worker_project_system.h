// The jobs that members of the sect can be sent to: who works where, and for how long the job is still there.
// What the work pays: work_rewards.h.
#pragma once

#include <unordered_map>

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

    void Clear() override { workerDic_.clear(); }

    // --- Jobs come and go; with a job its workers are free. A duration of -1 is for ever. ---

    void AddWorkProject(std::string_view wpKey, const TerritoryLocationSP& location, int lv, int duration,
                        int position);
    void AddWorkProject(std::string_view wpKey, std::string_view locationID, int lv, int duration,
                        int position);
    void RemoveWorkProject(std::string_view wpKey, const TerritoryLocationSP& location);
    void RemoveWorkProject(std::string_view wpKey, std::string_view locationID);
    void RemoveWorkProject(std::string_view wpKey);
    void RemoveWorkProjectMatchSeries(std::string_view series);
    void RemoveWorkProjectMatchSeries(std::string_view series, std::string_view locationID);
    void RemoveWorkProjects(const TerritoryLocationSP& location);  // all of them

    // --- Which there are; empty without a match. By id, places of the same building share their jobs. ---

    Project GetWorkeProject(std::string_view wpKey) const;
    Project GetWorkeProject(std::string_view wpKey, std::string_view locationID) const;
    Projects GetWorkeProjectMatchSeries(std::string_view series) const;
    Projects GetWorkeProjectMatchSeries(std::string_view series, std::string_view locationID) const;
    Projects GetWorkeProjectMatchLocation(std::string_view locationID) const;
    Projects GetWorkeProjectMatchLocation(const TerritoryLocationSP& location) const;
    bool LocationHasAnyWork(const TerritoryLocationSP& location) const;
    Project GetWorkProjectSPMatchWorker(std::string_view workerKey) const;

    // --- Workers. Each has one job at the most. ---

    // Whether he has the strength for it, and the job a place for him.
    Verdict CanWork(const WorkProjectSP& project, RoleSP& role);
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
    // Who works where is found again in the saved jobs.
    void RefreshWorkProjectDic();

  private:
    void Remove(const Project& project);
    Projects Where(const std::function<bool(const WorkProjectSP&)>& isOne) const;

    std::unordered_map<std::string, Project> workerDic_;  // by the worker's key
};

}  // namespace Vellmoor
