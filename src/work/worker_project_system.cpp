/*
 * Keeps the list of jobs in the saved game and the workers inside each job. Every query runs
 * through Where, which filters that list into a vector of its own, and every removal ends in
 * Remove, which frees the workers before it drops the job. Who works where is not stored with the
 * role here but found by searching the jobs for his key, so a job must be in the list for its
 * workers to be found. Level, places and cost are worked out on each call from the saved job and
 * the effects in force. UpdateWorkTimes and RefreshWorkProjectDuration move time on, and the days
 * counted there decide whether a worker who leaves gets his action points back.
 */
#include "work/worker_project_system.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "role/condition/execution_points.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/traits/skills.h"
#include "role/xiake_system.h"
#include "script/effects/global_triggers.h"
#include "script/effects/trigger_sums.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/work_project_table.h"

namespace Vellmoor {

namespace {

using Project = WorkerProjectSystem::Project;
using Projects = WorkerProjectSystem::Projects;
using Sum = int32_t (*)(GameScriptTriggerMachine&, std::string_view);

// A reference to the live list: whoever adds or removes jobs must not be looping over it at the
// time.
const auto& AllProjects() {
    return GameRuntimeData::Instance()->WorkProjects;
}

// The id of the record decides where the job has one; only a job with 0 there is matched by its
// LocationID.
bool IsAt(const WorkProjectSP& project, TerritoryLocationSP& location) {
    if (project.LocationRecord != 0) return project.LocationRecord == location.Id();
    return project.LocationID.Get() == location.LocationID();
}

Shared<RoleSP> RoleOf(std::string_view key) {
    return System<XiaKeSystem>().GetGlobalXiaKeForKey(key, false);
}

// He is met where he works, from now on.
void GoWhereHeBelongs(std::string_view key) {
    auto role = RoleOf(key);
    // The role may not be found, or may have no state machine yet; then there is nothing to
    // refresh. Callers come here after they have changed the list of workers, so that the refresh
    // works on the new state.
    if (role && role->RoleStateMachine.Find()) System<XiaKeSystem>().RefreshRoleInteractionStateLine(role);
}

// How well the teacher who belongs to the job knows his trade.
int SkillOfTeacher(const WorkProjectTable& row) {
    // A job without a linkMan is an ordinary case and gives 0 without a log line; the other ways
    // to 0 below are logged.
    if (row.linkMan.empty()) return 0;
    auto teacher = RoleOf(row.linkMan);
    if (!teacher || row.skillConfig.empty()) {
        GameDebug::Log("没有找到关联角色：" + row.linkMan);
        return 0;
    }
    auto skill = XiaKeExtension::GetSkillMatchSkillKey(*teacher, row.skillConfig);
    if (!skill) {
        GameDebug::Log("关联角色没有该技能：" + row.linkMan);
        return 0;
    }
    int level = XiaKeExtension::SkillLevel(*skill);
    GameDebug::Log("角色技能等级：" + std::to_string(level));
    return level;
}

// The effects on one job: those of its place, which may be gone, and those of all places together.
class WorkEffects {
  public:
    // The place is looked up once, here, and serves all the sums asked of this object. It is made
    // anew for each calculation, so that effects and places are current.
    explicit WorkEffects(const WorkProjectSP& project)
        : key_(project.Key.Get()),
          series_(project.Series()),
          place_(System<GameTerritorySystem>().LocationOf(project)) {}

    // Adds what is meant for this very job to what is meant for its whole series. A place that is
    // gone contributes 0, while the effects of all places still count.
    int HerePlus(Sum ofKey, Sum ofSeries) const {
        if (!place_) return 0;
        auto& machine = TriggerMachineOf(*place_);
        return ofKey(machine, key_) + ofSeries(machine, series_);
    }
    // Asks the machine shared by all places, so it needs no place_ and works for a job whose place
    // is gone.
    int EverywherePlus(Sum ofKey, Sum ofSeries) const {
        auto& machine = AllTriggers().AllLocationBuildTriggerMachine();
        return ofKey(machine, key_) + ofSeries(machine, series_);
    }

  private:
    Text key_, series_;
    // Empty when the place is gone; check before use.
    GameTerritorySystem::Location place_;
};

}  // namespace

// --- Jobs ---

void WorkerProjectSystem::AddWorkProject(std::string_view wpKey, TerritoryLocationSP& location, int lv,
                                         int duration, int position) {
    // Must come first: the row is dereferenced further down without another check.
    if (!ConfigTable::Has<WorkProjectTable>(wpKey))
        return GameDebug::LogError(std::string("添加差事失败，空差事KEY：").append(wpKey));
    auto project = MakeShared<WorkProjectSP>();
    project->Key = Text(wpKey);
    project->LocationID = Text(location.LocationID());
    // The record tells apart places that share a LocationID; see IsAt.
    project->LocationRecord = location.Id();
    project->Level = lv;
    project->Duration = duration;
    project->Position = position;
    // Read once when the job is added and stored with it; the level is not asked again here when
    // the teacher learns more.
    project->SkillTeacherLv = SkillOfTeacher(*project->Table());
    // Jobs of the same key are not merged, so several may stand in the list. Lookups by key return
    // the one nearest the front.
    GameRuntimeData::Instance()->WorkProjects.push_back(project);
    GameDebug::Log("添加一个差事：" + project->Key + "—>" + project->LocationID);
}

void WorkerProjectSystem::RemoveWorkProject(std::string_view wpKey, TerritoryLocationSP& location) {
    RemoveFirst(
        Where([&](const auto& project) { return project.Key.Get() == wpKey && IsAt(project, location); }));
}
void WorkerProjectSystem::RemoveWorkProject(std::string_view wpKey) {
    RemoveFirst(Where([&](const auto& project) { return project.Key.Get() == wpKey; }));
}

// The vector has the order of the saved list, so this takes the earliest match and leaves the
// others. Without a match nothing happens.
void WorkerProjectSystem::RemoveFirst(const Projects& projects) {
    if (!projects.empty()) Remove(projects.front());
}

void WorkerProjectSystem::RemoveWorkProjectMatchSeries(std::string_view series) {
    // The query returns its own vector, so Remove can shorten the saved list while this loop runs.
    for (const auto& project : GetWorkeProjectMatchSeries(series)) Remove(project);
}
void WorkerProjectSystem::RemoveWorkProjectMatchSeries(std::string_view series,
                                                       TerritoryLocationSP& location) {
    for (const auto& project : GetWorkeProjectMatchSeries(series, location)) Remove(project);
}

// The workers go first because RemoveWorkerToWorkProject finds the job through the saved list:
// once the job had left it, they would keep their state and their occupied points. The reference
// passed in must not point into the saved list itself, as the last line changes that list; callers
// pass elements of their own vectors.
void WorkerProjectSystem::Remove(const Project& project) {
    auto workers = project->Workers.Get();  // each release shortens the list
    for (const auto& worker : workers) RemoveWorkerToWorkProject(worker->WorkerKey);
    GameRuntimeData::Instance()->WorkProjects.Remove(project);
}

// --- Queries ---

Projects WorkerProjectSystem::Where(const std::function<bool(const WorkProjectSP&)>& isOne) const {
    // The result shares the jobs with the saved list but not the list itself, so it stays valid
    // while jobs come and go. Its order is that of the saved list.
    Projects found;
    std::ranges::copy_if(AllProjects(), std::back_inserter(found),
                         [&](const auto& project) { return isOne(*project); });
    return found;
}

// Turns "no match" into an empty pointer, which callers have to check.
static Project FirstOf(const Projects& projects) {
    return projects.empty() ? nullptr : projects.front();
}

Project WorkerProjectSystem::GetWorkeProject(std::string_view wpKey) const {
    return FirstOf(Where([&](const auto& project) { return project.Key.Get() == wpKey; }));
}
Project WorkerProjectSystem::GetWorkeProject(std::string_view wpKey, TerritoryLocationSP& location) const {
    return FirstOf(
        Where([&](const auto& project) { return project.Key.Get() == wpKey && IsAt(project, location); }));
}
Projects WorkerProjectSystem::GetWorkeProjectMatchSeries(std::string_view series) const {
    return Where([&](const auto& project) { return project.Series() == series; });
}
Projects WorkerProjectSystem::GetWorkeProjectMatchSeries(std::string_view series,
                                                         TerritoryLocationSP& location) const {
    return Where([&](const auto& project) { return project.Series() == series && IsAt(project, location); });
}
Projects WorkerProjectSystem::GetWorkeProjectMatchLocation(TerritoryLocationSP& location) const {
    return Where([&](const auto& project) { return IsAt(project, location); });
}
bool WorkerProjectSystem::LocationHasAnyWork(TerritoryLocationSP& location) const {
    return !GetWorkeProjectMatchLocation(location).empty();
}
Project WorkerProjectSystem::GetWorkProjectSPMatchWorker(std::string_view workerKey) const {
    // Searches the workers of every job. As nobody has more than one job, the first match is the
    // only one.
    return FirstOf(Where([&](const auto& project) { return project.GetWorker(workerKey) != nullptr; }));
}

bool WorkerProjectSystem::WorkInOnePlace(const RoleSP& role, const RoleSP& other) const {
    auto own = GetWorkProjectSPMatchWorker(role.Key), others = GetWorkProjectSPMatchWorker(other.Key);
    // Somebody without a job is in no place, so both jobs must exist before the places are
    // compared.
    return own && others && own->LocationID == others->LocationID;
}

// --- By id ---

static GameTerritorySystem::Location PlaceOfId(std::string_view locationID) {
    return System<GameTerritorySystem>().GetTerritoryLocationMatchLocationID(locationID);
}

void WorkerProjectSystem::AddWorkProject(std::string_view wpKey, std::string_view locationID, int lv,
                                         int duration, int position) {
    // An id without a place is logged as an error here, while removing by such an id does nothing
    // and says nothing.
    if (auto place = PlaceOfId(locationID)) return AddWorkProject(wpKey, *place, lv, duration, position);
    GameDebug::LogError("差事添加失败，没有这个地方：" + std::string(locationID));
}
void WorkerProjectSystem::RemoveWorkProject(std::string_view wpKey, std::string_view locationID) {
    if (auto place = PlaceOfId(locationID)) RemoveWorkProject(wpKey, *place);
}

// --- Workers ---

Verdict WorkerProjectSystem::CanWork(const WorkProjectSP& project, RoleSP& role) const {
    // The first reason that applies is the one given: somebody who has a job hears of that, even
    // if this one is full too.
    if (GetWorkProjectSPMatchWorker(role.Key)) return Verdict::No("该角色已经拥有差事！");
    // The number can be negative, hence "less than 1" and not "equal to 0".
    if (GetWorkerIdlePosition(project) < 1) return Verdict::No("这份差事已经不缺人手。");
    // One point is enough; the cost of the job is not compared with what he has.
    if (XiaKeExtension::GetXiaKeExecution(role) < 1) return Verdict::No("眼下没有力气当差。");
    return Verdict::Yes();
}

void WorkerProjectSystem::AddWorkerToWorkProject(const Project& project, RoleSP& role) {
    // Only the rule of one job is enforced here. Free places and action points are not checked
    // again, so ask CanWork first.
    if (GetWorkProjectSPMatchWorker(role.Key)) return GameDebug::LogError("该角色已经拥有差事！");
    auto worker = MakeShared<WorkerBox>();
    worker->WorkerKey = role.Key.Get();
    worker->Report = "";
    project->Workers.push_back(worker);
    XiaKeExtension::SetXiaKeBehaviorState(role, XiaKeBehaviorState::Working);
    int cost = GetWorkerProjectFinalCost(*project);
    // What he really gave is measured as the difference before and after, not taken from the cost.
    // With 8 points before and 5 after, PointsGiven is 3, and that is what he gets back if he
    // leaves before his first day.
    int32_t before = XiaKeExtension::GetXiaKeExecution(role);
    XiaKeExtension::SetXiaKeOccupyExection(role, project->Key, cost);
    worker->PointsGiven = before - XiaKeExtension::GetXiaKeExecution(role);
    // Comes last, when the job already lists him and his state is Working.
    GoWhereHeBelongs(role.Key);
    GameDebug::Log("差事分配：" + role.Key + "—>" + project->Key + "：占用行动力：" + std::to_string(cost));
}

void WorkerProjectSystem::RemoveWorkerToWorkProject(std::string_view roleKey) {
    auto project = GetWorkProjectSPMatchWorker(roleKey);
    // Somebody without a job is left as he is, so it does no harm to call this twice.
    if (!project) return;
    auto key = std::string(roleKey);  // the box may hold the only copy
    // Holds the box beyond its removal from the list; WorkTimes and PointsGiven are still read
    // from it below.
    auto worker = project->GetWorker(roleKey);
    project->Workers.Remove(worker);
    // The place in the job is free even if the role can no longer be found; only his own state is
    // skipped then.
    if (auto role = RoleOf(key)) {
        XiaKeExtension::SetXiaKeBehaviorState(*role, XiaKeBehaviorState::None);
        XiaKeExtension::SetXiaKeOccupyExection(*role, project->Key, 0);
        bool hasWorked = worker->WorkTimes > 0;  // else the player has only changed his mind
        // Gives back the measured points, not the present cost, which effects may have changed
        // since he was sent.
        if (!hasWorked) XiaKeExtension::ChangeXiaKeExecution(*role, worker->PointsGiven, false);
    }
    GoWhereHeBelongs(key);
    GameDebug::Log("差事卸任：" + key + "—>" + project->Key);
}

void WorkerProjectSystem::AddWorkReport(std::string_view worker, std::string_view name, int count) {
    auto project = GetWorkProjectSPMatchWorker(worker);
    // A report for somebody without a job is dropped. Past this line GetWorker finds him, since
    // the job was found by that very test.
    if (!project) return;
    project->GetWorker(worker)->AddReportString(name, count);
    GameDebug::Log("添加差事收获报告：" + project->Key + "：" + std::string(name) + "X" +
                   std::to_string(count));
}

// --- Effects ---

int WorkerProjectSystem::GetWorkerProjectFinalLv(const WorkProjectSP& project) const {
    // The saved Level stays as it is. Only the final sum is clamped, so gains above 5 can still
    // offset losses: level 4 with 3 added and 1 taken is 6, which gives 5, where clamping in
    // between would give 4.
    WorkEffects effects(project);
    int level =
        project.Level +
        effects.HerePlus(Get_TRGT1BuildWorkLvAdd_Number, Get_TRGT1BuildWorkSeriesLvAdd_Number) +
        effects.EverywherePlus(Get_TRGT1GlobalWorkLvAdd_Number, Get_TRGT1GlobalWorkSeriesLvAdd_Number) -
        effects.HerePlus(Get_TRGT1BuildWorkLvDecr_Number, Get_TRGT1BuildWorkSeriesLvDecr_Number) -
        effects.EverywherePlus(Get_TRGT1GlobalWorkLvDecr_Number, Get_TRGT1GlobalWorkSeriesLvDecr_Number);
    return std::clamp(level, 1, 5);
}

// What raises the level of a job everywhere also makes room for more people.
int WorkerProjectSystem::GetWorkerProjectFinalPosition(const WorkProjectSP& project) const {
    // Unlike the level, this has no deductions: effects that lower a level take no places away.
    // Position 2 with 1 from the place and 1 from everywhere makes 4.
    WorkEffects effects(project);
    int places =
        project.Position +
        effects.HerePlus(Get_TRGT1BuildWorkPositionAdd_Number, Get_TRGT1BuildWorkSeriesPositionAdd_Number) +
        effects.EverywherePlus(Get_TRGT1GlobalWorkLvAdd_Number, Get_TRGT1GlobalWorkSeriesLvAdd_Number);
    return std::clamp(places, 1, 5);
}

int WorkerProjectSystem::GetWorkerProjectFinalCost(const WorkProjectSP& project) const {
    WorkEffects effects(project);
    constexpr Sum more = Get_TRGT1BuildWorkCostAdd_Number,
                  moreOfSeries = Get_TRGT1BuildWorkSeriesCostAdd_Number;
    constexpr Sum less = Get_TRGT1BuildWorkCostDecr_Number,
                  lessOfSeries = Get_TRGT1BuildWorkSeriesCostDecr_Number;
    auto row = project.Table();
    // The same four sums are asked of the place and of all places together. A job whose row is
    // missing starts from 0.
    int cost = (row ? row->spend : 0) + effects.HerePlus(more, moreOfSeries) +
               effects.EverywherePlus(more, moreOfSeries) - effects.HerePlus(less, lessOfSeries) -
               effects.EverywherePlus(less, lessOfSeries);
    // Reductions can make the work free but never give points: a spend of 3 with 5 taken off costs
    // 0. There is no upper limit.
    return std::max(0, cost);
}

int WorkerProjectSystem::GetWorkerIdlePosition(const WorkProjectSP& project) const {
    // Places can shrink after people were sent, and nobody is dismissed for it: 2 places with 3
    // workers give -1.
    return GetWorkerProjectFinalPosition(project) - static_cast<int>(project.Workers.size());
}

// --- Time ---

void WorkerProjectSystem::UpdateWorkTimes(int days) {
    for (const auto& project : AllProjects()) {
        // Once this is above 0, a worker who leaves no longer gets his points back.
        for (const auto& worker : project->Workers) worker->WorkTimes += days;
    }
}

void WorkerProjectSystem::RefreshWorkProjectDuration() {
    constexpr int forEver = -1;
    // Expired jobs are only collected in the loop and removed after it, because Remove shortens
    // the list that the loop walks through.
    Projects expired;
    for (const auto& project : AllProjects()) {
        if (project->Duration == forEver) continue;
        // A job added with 2 goes to 1 on the first call and stays; on the second it reaches 0 and
        // is removed.
        project->Duration -= 1;
        if (project->Duration == 0) expired.push_back(project);
    }
    for (const auto& project : expired) Remove(project);
}

}  // namespace Vellmoor
