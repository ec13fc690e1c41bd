/*
 * Shows what one worker has earned and lets the player call him back. Bind keeps only his key and
 * the callback for the button.
 */
#include "ui/screens/land/pages/ui_worker_report_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "role/records/role_sp.h"
#include "territory/records/work_project_sp.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

void UIWorkerReportPopUpWin::OnOpen() {
    WhileInUse(cancelWorkBtn->clicked, &UIWorkerReportPopUpWin::CancelWork);
    WhileInUse(returnBtn->clicked, [this] { Close(); });
}

void UIWorkerReportPopUpWin::Bind(const Shared<RoleSP>& role, const WorkerBox& worker,
                                  std::function<void()> calledBack) {
    workerKey_ = worker.WorkerKey;
    calledBack_ = std::move(calledBack);
    auto report = worker.GetReportString();
    detailText->SetText(Format("{0}已工作{1}天，共获得如下收获：\n", {role->Name(), worker.WorkTimes.Get()}) +
                        (report.empty() ? "还没有。过几日再来看。" : report));
}

void UIWorkerReportPopUpWin::CancelWork() {
    // Comes before the callback, which redraws the list and must find him gone.
    System<WorkerProjectSystem>().RemoveWorkerToWorkProject(workerKey_);
    // Taken out of the window before it closes, so that closing can't lose it and it runs once at
    // most.
    auto calledBack = std::exchange(calledBack_, nullptr);
    Close();
    if (calledBack) calledBack();
}

}  // namespace Vellmoor
