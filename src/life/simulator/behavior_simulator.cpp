/*
 * Fills an empty test game with chosen heroes and gods and lets them live day by day.
 * EnterCustomBehaviorTest stores the request and starts loading; InitSimulator reads it later and
 * creates the people. SimulatedDays then keeps a calendar of its own, which it copies to the game
 * world, and builds each day's report from the reports of all heroes and gods.
 */
#include "life/simulator/behavior_simulator.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "game/records/game_runtime_data.h"
#include "life/xiake_behavior_system.h"
#include "log/game_debug.h"
#include "role/members.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/xiake_system.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// The request outlives the call that makes it, because the people are created only later, during
// loading.
struct Asked {
    std::vector<std::string> roles;
    std::map<RoleGodType, std::string> gods;
};

using Roles = XiaKeSystem::Roles;

// Roles without a current report are left out, so the result can be empty.
std::string Latest(const Roles& roles) {
    std::string texts;
    for (const auto& role : roles) {
        auto report = XiaKeExtension::GetCurrentBehaviorReport(*role);
        if (report) texts += "\n\n" + role->Name() + XiaKeExtension::ReportToString(*report);
    }
    return texts;
}

}  // namespace

void BehaviorSimulatorTool::EnterCustomBehaviorTest(std::vector<std::string> roleList,
                                                    std::map<RoleGodType, std::string> testGods) {
    // A second request while the test is already the target must not replace the stored one.
    if (GameLoadingState::s_targetState() == GameStatus::GameTest) return;
    // Has to be stored before loading starts, since InitSimulator reads it on the way.
    ProcessWide<Asked>() = {std::move(roleList), std::move(testGods)};
    GameLoadingState::LoadGameStatus(GameStatus::GameTest, true);
}

void BehaviorSimulatorTool::InitSimulator() {
    const auto& asked = ProcessWide<Asked>();
    int index = 0;
    for (const auto& key : asked.roles) {
        auto role = System<XiaKeSystem>().CreateRoleInstanceFromXml(key);
        // A key that gives no role is skipped and takes no number, as index grows only for heroes
        // who join.
        if (!role) continue;
        role->RoleCtrlValue = RoleControlType::Member;
        GameRuntimeData::Instance()->XiaKeMembers.push_back(role);
        GameDebug::Log(Format("【{0}】加入行为模拟测试的角色：{1}", {index++, key}));
    }
    for (const auto& [type, key] : asked.gods) {
        if (GenerateGodRole(type, key, false))
            GameDebug::Log(Format("【{0}】加入行为模拟测试的神明：{1}", {NameOf(type), key}));
    }
    TellRelationsAnew();  // now that all are there
}

SimulatedDays::SimulatedDays() {
    // Puts the world on the first simulated date, by default day 1 of month 1 of year 1.
    System<GameWorldSystem>().SetGameStartTime(year, month, day);
}

engine::Routine SimulatedDays::LiveThroughDay() {
    constexpr int mostTurns = 9998, daysToKeep = 30;
    auto& people = System<XiaKeSystem>();
    auto& life = System<XiaKeBehaviorSystem>();
    auto heroes = people.GetXiaKeMembers();
    auto gods = people.GetRoleGods();
    auto date = VellmoorGameUtility::TimeInfoToStringFormat(year, month, day);
    progress = 0;

    // Heroes who still have nothing to report for this date. The list is fetched again after each
    // event, because one event can give reports to several heroes.
    auto idle = people.GetXiaKesMemberNoMatchBehaviorTime(year, month, day);
    for (int turn = 0; !idle.empty(); ++turn) {
        // When nothing fits the first idle hero he gets no report, so without this limit the day
        // might never end.
        if (turn == mostTurns) {
            GameDebug::LogError("行为逻辑计算超时");
            break;
        }
        // With 4 heroes, 2 of them idle, and 2 gods this is (4 - 2) / (4 + 2), about 0.33. The
        // gods count in the divisor, so progress stays below 1 until the day is over.
        progress =
            static_cast<float>(heroes.size() - idle.size()) / static_cast<float>(heroes.size() + gods.size());
        // The first idle hero is the sponsor, and only those who are idle too can join him.
        life.GenerateXiaKeBehaviorReport(idle[0], Roles(idle.begin() + 1, idle.end()), date, false);
        co_await engine::NextFrame();
        idle = people.GetXiaKesMemberNoMatchBehaviorTime(year, month, day);
    }
    // Gods come after the heroes and may draw on all of them, busy or not, since a god's event
    // gives its members no report.
    for (const auto& god : gods) {
        life.GenerateXiaKeBehaviorReport(god, heroes, date, true);
        co_await engine::NextFrame();
    }
    for (const auto& hero : heroes) XiaKeExtension::ClearOverdueReport(*hero, year, month, day, daysToKeep);

    // Put together before DayPass, so the heading bears the day that was lived and not the next
    // one.
    report = Format("------{0}年{1}月{2}日------", {year, month, day}) + Latest(heroes) +
             "\n------------神明行为---------------" + Latest(gods) + "\n---------------------------";
    progress = 1;
    DayPass();
}

void SimulatedDays::DayPass() {
    constexpr int lastDay = 30, lastMonth = 12;
    // Every month has 30 days: day 30 of month 12 in year 1 becomes day 1 of month 1 in year 2.
    if (++day > lastDay) {
        day = 1;
        ++month;
    }
    if (month > lastMonth) {
        month = 1;
        ++year;
    }
    // The world's date has to follow the calendar here, or the two would drift apart.
    System<GameWorldSystem>().SetGameStartTime(year, month, day);
}

}  // namespace Vellmoor
