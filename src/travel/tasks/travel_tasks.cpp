/*
 * Gives the traveller his tasks, judges the open ones, and rewards or punishes. The list lies in
 * the journey and holds keys with a status; the rows are looked up again by key. A task is judged
 * as long as it is Normal, and stays in the list after it has succeeded or failed. What is
 * finished for good goes into GameRuntimeData, and so outlasts the journey.
 */
#include "travel/tasks/travel_tasks.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/records/game_runtime_data.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "travel/journey.h"
#include "travel/tables/travel_global_config.h"
#include "travel/tables/travel_task_table.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor::TravelTasks {

namespace {

using Task = Row<TravelTaskTable>;

// Done and failed tasks count too, since they stay in the list: none is given twice on one
// journey.
bool IsGiven(const Journey& journey, const std::string& key) {
    return std::ranges::count(journey.tasks, key, &TravelTask::key) > 0;
}

bool IsFinished(const std::string& key) {
    return GameRuntimeData::Instance()->FinishedTravelTask.Contains(Text(key));
}

void RunLines(std::string_view lines) {
    for (const auto& line : Lines(lines)) System<GameScriptSystem>().ExcuteGameScript(line);
}

void Succeed(const Task& task, std::vector<std::string>& next) {
    RunLines(task->bonusEvent);
    // A task in reset mode is not entered, or AddTravelTask would refuse it on the next journey.
    if (!task->IsResetMode() && !IsFinished(task->key))
        GameRuntimeData::Instance()->FinishedTravelTask.push_back(task->key);
    UIUtility::DisplyPopUpText(Format("远行任务：{0}已完成", {task->showName}));
    if (!task->nextTask.empty()) next.push_back(task->nextTask);
}

void Fail(const Task& task) {
    RunLines(task->punishEvent);
    UIUtility::DisplyPopUpText(Format("任务{0}失败\n{1}", {task->showName, task->punishDesc}));
}

TravelTaskStatus StatusOf(const TravelTaskTable& task) {
    using enum TravelTaskStatus;
    if (ConditionsHold(task.successConditions)) return Success;
    // Without failure conditions the task stays Normal, and the empty text is not evaluated.
    return !task.failConditions.empty() && ConditionsHold(task.failConditions) ? Failed : Normal;
}

void GiveNext(Journey& journey, const std::string& key) {
    auto task = TravelTaskTable::GetTravelTask(key);
    if (!task) return;
    if (IsGiven(journey, key)) return GameDebug::LogError(Format("后续任务{0}已经在任务列表中", {key}));
    journey.tasks.push_back({key});
    UIUtility::DisplyPopUpText(Format("获得新任务：{0}", {task->showName}));
}

}  // namespace

void InitTravelTask(Journey& journey) {
    journey.tasks.clear();
    if (!journey.offer) return;
    for (const auto& key : Lines(journey.offer->initTask)) {
        auto task = TravelTaskTable::GetTravelTask(key);
        if (!task || IsGiven(journey, key) || (!task->IsResetMode() && IsFinished(key))) continue;
        journey.tasks.push_back({key});
    }
}

void AddTravelTask(Journey& journey, const Task& task) {
    if (!task) return;
    if (IsGiven(journey, task->key) || IsFinished(task->key))
        return GameDebug::LogWarning(
            Format("尝试新增远行任务错误：此任务已经存在与已完成列表或当前任务列表中：{0}", {task->key}));
    journey.tasks.push_back({task->key});
    UIUtility::DisplyPopUpText(Format("获得新远行任务：{0}", {task->showName}));
    // The new task may be fulfilled already, so it is judged at once.
    CheckTravelTask(journey);
}

// A reward may give another task, and have all of them looked at again: what is done is marked before. What
// follows is looked at the next time.
void CheckTravelTask(Journey& journey) {
    std::vector<std::string> next;
    // The count is taken once, so tasks that a reward appends are not reached by this loop: with 3
    // at the start, a fourth is left to the call that AddTravelTask makes itself. The second test
    // ends the loop if the list has become shorter.
    for (size_t i = 0, count = journey.tasks.size(); i < count && i < journey.tasks.size(); ++i) {
        if (journey.tasks[i].status != TravelTaskStatus::Normal) continue;
        auto task = TravelTaskTable::GetTravelTask(journey.tasks[i].key);
        if (!task) continue;
        journey.tasks[i].status = StatusOf(*task);
        if (journey.tasks[i].status == TravelTaskStatus::Success) Succeed(task, next);
        if (journey.tasks[i].status == TravelTaskStatus::Failed) Fail(task);
    }
    for (const auto& key : next) GiveNext(journey, key);
}

}  // namespace Vellmoor::TravelTasks
