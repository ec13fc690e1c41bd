// Everybody's day, one hero a frame: first the members, then the gods. The player can't touch anything
// meanwhile.
#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "engine/platform/log.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/leader.h"
#include "life/company.h"
#include "life/xiake_behavior_system.h"
#include "log/game_debug.h"
#include "role/members.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/growth_report.h"
#include "role/memory/news_from_home.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/birthdays.h"
#include "world/calendar.h"

namespace Vellmoor {

using VellmoorGameUtility::GetRandomList;

namespace {

// Null puts no limit on anybody: both routines below skip their part only when a plan exists and
// forbids it.
const ScreenProgressConfgData* PlanOfMonth() {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    return scenario ? scenario->GetMatchScreenProgress(GameYear(), GameMonth()) : nullptr;
}

bool HasActedToday(const RoleSP& role) {
    return XiaKeExtension::HasBehaviorReportMatchTime(role, GameYear(), GameMonth(), GameDay());
}

// Else somebody might draw him into a day of his own.
bool HasPlansForToday(const RoleSP& member) {
    auto leader = Leader();
    bool isLeadersBirthday = leader && DaysToBirthday(*leader) == 0;
    return DaysToBirthday(member) == 0 ||
           (isLeadersBirthday && XiaKeExtension::WhoLikesBest(*leader).Get() == &member);
}

void ForgetOldReports() {
    constexpr int season = 90;  // a large sect writes 60 reports a day, and each save holds them all
    // This must be a list of its own, since the gods are appended to it.
    auto roles = System<XiaKeSystem>().GetXiaKeMembers();
    const auto& gods = System<XiaKeSystem>().GetRoleGods();
    roles.insert(roles.end(), gods.begin(), gods.end());
    for (const auto& role : roles)
        XiaKeExtension::ClearOverdueReport(*role, GameYear(), GameMonth(), GameDay(), season);
}

}  // namespace

// Gives the first in line a turn each frame until everybody has a report for today. Whoever gets
// his report in another's turn drops out as well, so there may be fewer turns than members.
engine::Routine XiaKeBehaviorSystem::LetMembersAct() {
    auto plan = PlanOfMonth();
    if (plan && !plan->EnableXiaKeBehavior(GameXun())) {
        GameDebug::Log("本旬不执行【侠客】行为逻辑（跳过）");
        co_return;
    }
    GameDebug::Log("----准备执行行为逻辑【侠客】----");
    auto members = GetRandomList(System<XiaKeSystem>().GetXiaKeMembers());
    // The partition keeps no order within its two groups, which costs nothing right after a
    // shuffle.
    std::ranges::partition(members, [](const Role& member) { return HasPlansForToday(*member); });
    // Somebody without a report keeps his place at the front, so this limit is what ends the loop
    // if he never gets one. The error after the loop is logged only when the turns run out.
    constexpr int mostTurns = 999;
    for (int turn = 0; turn < mostTurns; ++turn) {
        std::erase_if(members, [](const Role& member) { return HasActedToday(*member); });
        if (members.empty()) co_return;
        // Whoever finds nothing to do stays the first in line; whose day goes wrong has none.
        bool isWell = engine::Guarded("XiaKeBehaviorSystem", [&] {
            // Only members still without a report are offered as company.
            auto others = InOrderOfMeeting(*members[0], Roles(members.begin() + 1, members.end()));
            GenerateXiaKeBehaviorReport(members[0], others, DateOfToday(), false);
        });
        if (!isWell) members.erase(members.begin());
        co_await engine::NextFrame();
    }
    GameDebug::LogError("行为逻辑计算超时");
}

// One pass with a single turn for each god. Unlike in LetMembersAct, all members are offered as
// company, also those who have their report for today.
engine::Routine XiaKeBehaviorSystem::LetGodsAct() {
    auto plan = PlanOfMonth();
    if (plan && !plan->EnableGodBehavior(GameXun())) {
        GameDebug::Log("本旬不执行【神明】行为逻辑（跳过）");
        co_return;
    }
    GameDebug::Log("----准备执行行为逻辑【神明】----");
    auto members = GetRandomList(System<XiaKeSystem>().GetXiaKeMembers());
    for (const auto& god : GetRandomList(System<XiaKeSystem>().GetRoleGods())) {
        engine::Guarded("XiaKeBehaviorSystem",
                        [&] { GenerateXiaKeBehaviorReport(god, members, DateOfToday(), true); });
        co_await engine::NextFrame();
    }
}

// Growth is set up before anybody acts and remembers after both groups are done, so it spans the
// whole day. A fault skips the steps left in the try block, but EndDay stands behind it and still
// runs: otherwise the screen would stay covered and the callbacks would wait.
engine::Routine XiaKeBehaviorSystem::LiveThroughDay() {
    try {
        Growth growth(PeopleAtHome());
        co_await LetMembersAct();
        co_await LetGodsAct();
        growth.Remember();
        ForgetOldReports();
        GameDebug::Log("----行为逻辑完成！----");
    } catch (const std::exception& fault) {
        GameDebug::LogError(std::string("行为逻辑出错：") + fault.what());
    }
    co_await engine::Seconds(0.1f);
    EndDay();
}

// The callbacks are moved out before the first one runs, so one that registers another doesn't
// change the list being walked. Each is guarded by itself, and a failing one doesn't keep the rest
// from their turn.
void XiaKeBehaviorSystem::EndDay() {
    isRunning_ = false;
    ZRUIManager::Instance().CloseOcclusion(0);
    for (const auto& callback : std::exchange(callbacks_, {})) engine::Guarded("RunBehaviorLogin", callback);
    GameDebug::Log("----退出行为逻辑----");
}

// A call during a running day starts no second one: its callback joins the list and runs when that
// day ends. An empty callback is allowed.
void XiaKeBehaviorSystem::RunBehaviorLogin(std::function<void()> callback) {
    if (callback) callbacks_.push_back(std::move(callback));
    if (isRunning_) return;
    GameDebug::Log("==执行行为逻辑==");
    isRunning_ = true;
    ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Transparency, 0);
    day_ = engine::StartRoutine(LiveThroughDay());
}

// Breaks the day off without running the callbacks. EndDay is not called here, so the flag and the
// occlusion are put back by hand, the latter only if a day was under way. The waiting candidates
// go too.
void XiaKeBehaviorSystem::Clear() {
    ReadySelectXiaKes().clear();
    day_.Stop();
    callbacks_.clear();
    if (std::exchange(isRunning_, false)) ZRUIManager::Instance().CloseOcclusion(0);
}

void RunBehaviorLogin(std::function<void()> callback) {
    System<XiaKeBehaviorSystem>().RunBehaviorLogin(std::move(callback));
}

bool BehaviorLoginRunning() {
    return System<XiaKeBehaviorSystem>().BehaviorLoginRunning();
}

}  // namespace Vellmoor
