#include "app/core/status/zr_application_status_manager.h"

#include "engine/platform/log.h"
#include "log/game_debug.h"

namespace Vellmoor {

ZRBaseApplicationStatus& ZRApplicationStatusManager::GetStatus(std::string_view statusName) {
    auto fullName = statusName.substr(0, statusName.find(','));
    if (auto known = statusList_.find(fullName); known != statusList_.end()) return *known->second;

    auto status = Classes<ZRBaseApplicationStatus>().Create(fullName);
    if (status == nullptr) throw Error("找不到状态：" + std::string(statusName));
    GameDebug::Log("创建新状态：" + std::string(fullName));
    return *(statusList_[std::string(fullName)] = std::move(status));
}

void ZRApplicationStatusManager::Enter(std::string_view statusName, bool withTestData) {
    auto& next = GetStatus(statusName);  // an unknown name leaves the present status as it is
    if (currentAppState_ != nullptr) {
        engine::Guarded("leaving a status", [this] { currentAppState_->OnExitStatus(); });
    }
    currentAppState_ = &next;
    next.Start(next.InChangeStatus([this, withTestData] {
        if (withTestData) currentAppState_->EnterStatusTestData();
        currentAppState_->OnEnterStatus();
    }));
}

void ZRApplicationStatusManager::AppUpdate() {
    if (currentAppState_ != nullptr && IsOnTime()) currentAppState_->OnUpdate();
}

void ZRApplicationStatusManager::AppFixedUpdate(float step) {
    if (currentAppState_ != nullptr && PassFixedStep(step)) currentAppState_->OnFixedUpdate();
}

void ZRApplicationStatusManager::AppOnGuiPass() {
    if (currentAppState_ != nullptr) currentAppState_->OnGuiPass();
}

}  // namespace Vellmoor
