/*
 * Moves the date and runs what depends on it. One saved number, the progress of the day, ties the
 * steps together: BeginNextDay() and EndXun() set it to zero, and LiveToday() raises it once
 * everybody has acted. The date moves only in BeginNextDay() and EndXun(), while the three
 * functions at the end apply the effects of a day, a xun or a month. Both callers move the date
 * first, so that those effects already see the new one.
 */
#include "round/passing_time.h"

#include "adventure/map/xingxia_go_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/records/game_runtime_data.h"
#include "life/xiake_behavior_system.h"
#include "log/game_debug.h"
#include "role/members.h"
#include "role/tables/role_trait.h"
#include "script/delayed_scripts.h"
#include "sect/standing/hallvar_states.h"
#include "sect/tables/hallvar_state_table.h"
#include "sect/warehouse/carried_articles.h"
#include "territory/building/building_system.h"
#include "travel/travel_system.h"
#include "work/worker_project_system.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// How much of today is over. None of it is until it has been lived; then the map's clock goes on from there.
Saved<float>& Progress() {
    return GameRuntimeData::Instance()->XingXiaDayProgress;
}

}  // namespace

void BeginNextDay() {
    Progress() = 0;  // before anybody hears of the new day
    System<GameWorldSystem>().DayPass(1);
    RunGameScriptDelayMachine(DelayType::AfterDay, 1);
    System<XingXiaGoSystem>().CountDownRemainingTime();
}

bool IsTodayLived() {
    return Progress() > 0;
}

engine::Routine LiveToday() {
    constexpr float justBegun = 0.001f, over = 1;
    if (IsTodayLived()) co_return;
    engine::Completion everybody;
    // The behaviours take their time and report through the completion. Nothing of the day's end
    // may run before that, or it would count people who are still acting.
    RunBehaviorLogin(everybody);
    co_await everybody;
    CheackWaitRemoveRole();
    RunDayPassLogic(1);
    CheackXiaKeGiveBackArticle();
    // Set last, so a day that is broken off before this line still counts as not lived. The 0.001
    // is just enough for IsTodayLived() and leaves the map nearly the whole day; on day 10, 20 or
    // 30 the 1 leaves it nothing.
    Progress() = IsLastDayOfXun() ? over : justBegun;
}

bool IsLastDayOfXun() {
    // Day 20 leaves a remainder of 0 and is a last day; day 21 leaves 1 and is not.
    return GameDay() % 10 == 0;
}

void EndXun() {
    Progress() = 0;
    auto& world = System<GameWorldSystem>();
    // From day 10 or 20 the date goes on to 11 or 21 within the same month. Day 30 falls through
    // to the change of month, which runs RunMonthPassLogic() instead.
    if (GameDay() < 30) {
        world.DayPass(1);
        world.AddXunCounter(1);
        return RunXunPassLogic(1);
    }
    world.MonthPass(1);
    if (GameMonth() > 12) world.YearPass(1);  // first, or what comes of the month is dated in a thirteenth
    RunMonthPassLogic(1);
}

void RunDayPassLogic(int number) {
    GameDebug::Log("==========================执行全局日更逻辑Start==========================");
    GameDebug::Log("刷新门派状态");
    RunHallvarStateLogic(DurationMode::Day, number);
    GameDebug::Log("检测自动生效的门派状态");
    CheackHallvarStateAutoHappen();
    GameDebug::Log("角色特性逻辑");
    RunRoleTrait(RoleTraitStateDurationType::DayTime);
    GameDebug::Log("行动力恢复逻辑");
    RunXiaKeRestoreExecutionLogic();
    GameDebug::Log("气血恢复逻辑");
    RunXiaKeRestoreHpLogic();
    GameDebug::Log("建筑建造时间刷新");
    System<BuildingSystem>().RefreshBuildingAndExtensioningPlanTimes(number);
    // Asked after the times were moved on, so that what runs out today is also finished today.
    System<BuildingSystem>().CheackBuildingAndExtensioningFinish();
    GameDebug::Log("差事工作时间刷新");
    System<WorkerProjectSystem>().UpdateWorkTimes(number);
    GameDebug::Log("==========================执行全局日更逻辑End============================");
}

void RunXunPassLogic(int number) {
    GameDebug::Log("==========================执行全局旬更逻辑Start==========================");
    RefreshXiaKeAutoGainTraitXun();
    TellRelationsAnew();
    RunHallvarStateLogic(DurationMode::Xun, number);
    // Counts one xun for each call, which fits the 1 that EndXun() passes as number.
    RunGameScriptDelayMachine(DelayType::AfterXun, 1);
    System<WorkerProjectSystem>().RefreshWorkProjectDuration();
    RefreshAllNPCStateResetTimes();
    System<GameWorldSystem>().UpdateAllFactionRolesList();
    GameDebug::Log("已激活远行状态刷新");
    TravelXunPassLogic();
    GameDebug::Log("==========================执行全局旬更逻辑End============================");
}

void RunMonthPassLogic(int /*number*/) {
    GameDebug::Log("==========================执行全局月更更逻辑Start==========================");
    RunGameScriptDelayMachine(DelayType::AfterMonth, 1);
    GameDebug::Log("==========================执行全局月更逻辑End============================");
}

}  // namespace Vellmoor
