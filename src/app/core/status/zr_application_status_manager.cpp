/*
 * Runs one status at a time. Each is created when its name is first asked for and then kept in
 * statusList_, so coming back to it meets the same object with its old state. Enter leaves the
 * current status before starting the next, and the update calls go to whichever is current, or
 * nowhere during a change.
 */
#include "app/core/status/zr_application_status_manager.h"

#include "engine/platform/log.h"
#include "engine/platform/repeated_errors.h"
#include "log/game_debug.h"

namespace Vellmoor {

ZRBaseApplicationStatus& ZRApplicationStatusManager::GetStatus(std::string_view statusName) {
    // Only the part before the first comma counts: "Menu, Game" finds "Menu". Without a comma the
    // whole name is taken.
    auto fullName = statusName.substr(0, statusName.find(','));
    if (auto known = statusList_.find(fullName); known != statusList_.end()) return *known->second;

    auto status = Classes<ZRBaseApplicationStatus>().Create(fullName);
    if (status == nullptr) throw Error("找不到状态：" + std::string(statusName));
    GameDebug::Log("创建新状态：" + std::string(fullName));
    return *(statusList_[std::string(fullName)] = std::move(status));
}

void ZRApplicationStatusManager::Enter(std::string_view statusName, bool withTestData) {
    auto& next = GetStatus(statusName);  // an unknown name leaves the present status as it is
    // Each change takes a number so that a later one wins. If OnExitStatus enters another status
    // during change 5, that becomes 6, and change 5 stops at the check below.
    int64_t change = ++lastChange_;
    auto isOvertaken = [this, change] { return change != lastChange_; };
    // Emptied before the exit call, so an Enter from inside it doesn't leave the same status
    // twice.
    if (auto* leaving = std::exchange(currentAppState_, nullptr)) {
        engine::Guarded("leaving a status", [=] { leaving->OnExitStatus(); });
    }
    if (isOvertaken()) return;
    currentAppState_ = &next;
    next.Start(next.InChangeStatus([&next, withTestData, isOvertaken] {
        // Asked again before each step, since EnterStatusTestData may itself enter another status.
        if (withTestData && !isOvertaken()) next.EnterStatusTestData();
        if (!isOvertaken()) next.OnEnterStatus();
    }));
}

void ZRApplicationStatusManager::Tell(const char* what, void (ZRBaseApplicationStatus::*call)()) {
    if (currentAppState_ == nullptr) return;
    // Taken before the call, which may change currentAppState_; the object itself stays in
    // statusList_.
    auto& status = *currentAppState_;
    engine::GuardedEachFrame(FullClassName(typeid(status)) + what, [&] { (status.*call)(); });
}

void ZRApplicationStatusManager::AppUpdate() {
    if (IsOnTime()) Tell(".OnUpdate", &ZRBaseApplicationStatus::OnUpdate);
}

void ZRApplicationStatusManager::AppFixedUpdate(float step) {
    // Without a status the step isn't passed to the gate at all.
    if (currentAppState_ != nullptr && PassFixedStep(step))
        Tell(".OnFixedUpdate", &ZRBaseApplicationStatus::OnFixedUpdate);
}

void ZRApplicationStatusManager::AppOnGuiPass() {
    Tell(".OnGuiPass", &ZRBaseApplicationStatus::OnGuiPass);
}

}  // namespace Vellmoor
