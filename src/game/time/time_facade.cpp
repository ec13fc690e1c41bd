/*
 * Reads the calendar from the world system and runs what is due when an hour, a day, a xun or a
 * month has passed. The four steps don't call one another: a day's step doesn't start that of the
 * xun, so the caller decides which of them run and in what order. The class keeps no state of its
 * own. It reaches the game object without a null check, so the game must be running and its
 * systems fetched beforehand.
 */
#include "game/time/time_facade.h"

#include "game/vellmoor_game.h"
#include "game/world/game_world_system.h"
#include "log/game_debug.h"
#include "role/tables/role_trait.h"
#include "script/records/game_script_delay_machine.h"
#include "sect/tables/hallvar_state_table.h"
#include "territory/game_territory_system.h"
#include "territory/worker_project_system.h"

namespace Vellmoor {

int TimeFacade::GameYear() const {
    return VellmoorGame::Instance()->gameWordlSystem->CurrentYear();
}
int TimeFacade::GameMonth() const {
    return VellmoorGame::Instance()->gameWordlSystem->CurrentMonth();
}
int TimeFacade::GameDay() const {
    return VellmoorGame::Instance()->gameWordlSystem->CurrentDay();
}
int TimeFacade::GameXun() const {
    return GetDayToXun(GameDay());
}

// Days 11 to 20 give 2 and 21 to 30 give 3: day 20 is 19 / 10 + 1 = 2, day 21 is 20 / 10 + 1 = 3.
// Whatever lies outside of these, 0 and 31 included, gives 1.
int TimeFacade::GetDayToXun(int day) {
    return day > 10 && day <= 30 ? (day - 1) / 10 + 1 : 1;
}

// Day 14 lies in xun 2, so its end is day 20. A start above 30 comes back as it is: GetDayToXun
// would make it 1, and the end would come before the start.
int TimeFacade::GetEndDayMatchStartDay(int startDay) {
    return startDay > 30 ? startDay : GetDayToXun(startDay) * 10;
}

void TimeFacade::RunHourPassLogic(int number) {
    GameDebug::Log("==========================执行全局时辰更逻辑Start==========================");
    VellmoorGame::Instance()->RunGameScriptDelayMachine(DelayType::Hour, number);
    GameDebug::Log("==========================执行全局时辰更逻辑End============================");
}

void TimeFacade::RunDayPassLogic(int number) {
    auto& game = *VellmoorGame::Instance();
    GameDebug::Log("==========================执行全局日更逻辑Start==========================");
    GameDebug::Log("刷新门派状态");
    game.RunHallvarStateLogic(DurationMode::Day, number);
    GameDebug::Log("检测自动生效的门派状态");
    game.CheackHallvarStateAutoHappen();
    GameDebug::Log("角色特性逻辑");
    game.RunRoleTrait(RoleTraitStateDurationType::DayTime);
    GameDebug::Log("行动力恢复逻辑");
    game.RunXiaKeRestoreExecutionLogic();
    GameDebug::Log("气血恢复逻辑");
    game.RunXiaKeRestoreHpLogic();
    GameDebug::Log("建筑建造时间刷新");
    // The times move on before the check, so that it judges by the counts of today.
    game.gameTerritorySystem->RefreshBuildingAndExtensioningPlanTimes(number);
    game.gameTerritorySystem->CheackBuildingAndExtensioningFinish();
    GameDebug::Log("差事工作时间刷新");
    game.workProjectSystem->UpdateWorkTimes(number);
    GameDebug::Log("==========================执行全局日更逻辑End============================");
}

void TimeFacade::RunXunPassLogic(int number) {
    auto& game = *VellmoorGame::Instance();
    GameDebug::Log("==========================执行全局旬更逻辑Start==========================");
    game.RefreshXiaKeAutoGainTraitXun();
    game.RunHallvarStateLogic(DurationMode::Xun, number);
    game.RunGameScriptDelayMachine(DelayType::AfterXun, 1);
    game.workProjectSystem->RefreshWorkProjectDuration();
    game.RefreshAllNPCStateResetTimes();
    game.gameWordlSystem->UpdateAllFactionRolesList();
    GameDebug::Log("已激活远行状态刷新");
    game.TravelXunPassLogic();
    GameDebug::Log("==========================执行全局旬更逻辑End============================");
}

void TimeFacade::RunMonthPassLogic(int /*number*/) {
    GameDebug::Log("==========================执行全局月更更逻辑Start==========================");
    VellmoorGame::Instance()->RunGameScriptDelayMachine(DelayType::AfterMonth, 1);
    GameDebug::Log("==========================执行全局月更逻辑End============================");
}

}  // namespace Vellmoor
