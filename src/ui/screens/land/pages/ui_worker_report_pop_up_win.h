// What somebody has earned at his work, and the way to call him back.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;
class WorkerBox;

class UIWorkerReportPopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIWorkerReportPopUpWin);

    void Bind(const Shared<RoleSP>& role, const WorkerBox& worker, std::function<void()> calledBack);

  private:
    void OnOpen() override;
    void OnClose() override { calledBack_ = nullptr; }
    void CancelWork();

    FIELD(Handle<Label>, detailText);
    FIELD(Handle<Button>, cancelWorkBtn);
    FIELD(Handle<Button>, returnBtn);

    std::string workerKey_;
    std::function<void()> calledBack_;
};

}  // namespace Vellmoor
