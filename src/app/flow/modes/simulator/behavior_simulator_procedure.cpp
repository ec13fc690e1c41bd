/*
 * Drives simulated days from a panel: a day starts either from the panel's button or, in automatic
 * mode, once enough frame time has added up. Both ways end in Begin, which keeps the running day
 * in day_, and both refuse while day_ is still running, so days don't overlap.
 */
#include "app/flow/modes/simulator/behavior_simulator_procedure.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "engine/loop/clock.h"
#include "log/game_debug.h"
#include "role/xiake_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/system/ui_behavior_simulator.h"

namespace Vellmoor {

void BehaviorSimulatorProcedure::OnEnter() {
    GameDebug::Log("进入行为模拟测试流程");
    days_.emplace();
    auto& people = System<XiaKeSystem>();
    panel_ = &ZRUIManager::Instance().OpenUI<UIBehaviorSimulator>();
    panel_->Bind(people.GetXiaKeMembers(), people.GetRoleGods());
    panel_->runNext = [this] { RunNext(); };
    ShowDate();
}

void BehaviorSimulatorProcedure::OnUpdate() {
    // Leaving automatic mode drops the time waited so far, so switching it on again starts a full
    // wait.
    if (!panel_->IsAutoRunMode()) _currentTime = 0;
    if (!panel_->IsAutoRunMode() || day_.IsRunning()) return;
    _currentTime += engine::TheClock().FrameTime();
    panel_->SetWaited(_currentTime / panel_->WaiteTime());
    if (_currentTime < panel_->WaiteTime()) return;
    _currentTime = 0;
    Begin();
}

void BehaviorSimulatorProcedure::RunNext() {
    if (!panel_->IsAutoRunMode() && !day_.IsRunning()) Begin();
}

engine::Routine BehaviorSimulatorProcedure::RunDay() {
    auto day = engine::StartRoutine(days_->LiveThroughDay());
    // The day runs as a routine of its own, which leaves this one free to copy its progress to the
    // panel frame by frame.
    while (day.IsRunning()) {
        panel_->SetProgress(days_->progress);
        co_await engine::NextFrame();
    }
    // The loop shows progress only while the day runs, so the final value needs this extra call.
    panel_->SetProgress(days_->progress);
    panel_->UpdateReportText(days_->report);
    ShowDate();
}

void BehaviorSimulatorProcedure::ShowDate() {
    panel_->SetTitle(
        Format("{0}年{1}月{2}日\n侠客数量：{3}",
               {days_->year, days_->month, days_->day, System<XiaKeSystem>().GetXiaKeMembers().size()}));
}

}  // namespace Vellmoor
