/*
 * Runs the procedures of one status. InitProcedures fills the list, StartProcedure and
 * ChangeProcedure pick from it by full class name, OnUpdate passes the frame on to the current
 * one, and ShutdownProcedure ends them all. lastChange_ counts the changes of procedure, so that a
 * change can tell whether a newer one overtook it while the old procedure was leaving.
 */
#include "app/core/status/zr_base_application_status.h"

#include "engine/platform/log.h"
#include "log/game_debug.h"

namespace Vellmoor {

void ZRBaseApplicationStatus::OnUpdate() {
    if (currentProcedure_ != nullptr) currentProcedure_->OnUpdate();
}

engine::Routine ZRBaseApplicationStatus::InChangeStatus(ChangStateFinish handle) {
    // A standard exception from the handle ends in the log and doesn't reach whoever runs the
    // routine.
    try {
        if (handle) handle();
    } catch (const std::exception& error) {
        GameDebug::LogError(std::string("游戏程序状态改变失败：") + error.what());
    }
    co_return;
}

void ZRBaseApplicationStatus::InitProcedures(std::vector<std::unique_ptr<ZRProcedureBase>> procedures) {
    // The current procedure gets no OnExit here. The pointer goes first, as the object behind it
    // is about to end.
    currentProcedure_ = nullptr;
    EndProcedures();
    for (auto& procedure : procedures) {
        if (procedure == nullptr) throw Error("流程没实例化");
        const auto& added = *procedure;
        std::string fullName = FullClassName(typeid(added));
        if (GetProcedure(fullName) != nullptr) throw Error("存在重复的流程：" + fullName);
        procedure->Init(*this);
        procedures_.push_back({std::move(fullName), std::move(procedure)});
    }
}

void ZRBaseApplicationStatus::StartProcedure(std::string_view fullName) {
    ZRProcedureBase* procedure = GetProcedure(fullName);
    if (procedure == nullptr) throw Error("流程为空：");
    Enter(*procedure);
}

void ZRBaseApplicationStatus::ChangeProcedure(std::string_view fullName) {
    if (currentProcedure_ == nullptr) throw Error("当前流程为空");
    ZRProcedureBase* procedure = GetProcedure(fullName);
    if (procedure == nullptr) throw Error("获取流程为空：" + std::string(fullName));
    // If lastChange_ was 4, this change is number 5. Should OnExit start another procedure, Enter
    // makes it 6, and the one asked for here is not entered.
    int64_t change = ++lastChange_;
    LeaveProcedure();
    // The old one may have led elsewhere, or have left the whole status.
    if (change == lastChange_ && !procedure->IsDestroyed()) Enter(*procedure);
}

ZRProcedureBase* ZRBaseApplicationStatus::GetProcedure(std::string_view fullName) const {
    if (fullName.empty()) throw Error("State type is invalid.");
    for (const auto& registered : procedures_) {
        if (registered.fullName == fullName) return registered.procedure.get();
    }
    return nullptr;
}

void ZRBaseApplicationStatus::ShutdownProcedure() {
    LeaveProcedure();
    for (const auto& registered : procedures_) {
        engine::Guarded(registered.fullName, [&] { registered.procedure->OnDestroy(); });
    }
    EndProcedures();
}

void ZRBaseApplicationStatus::Enter(ZRProcedureBase& procedure) {
    ++lastChange_;
    // Set before OnEnter, which may already call ChangeProcedure, and that throws without a
    // current procedure.
    currentProcedure_ = &procedure;
    procedure.OnEnter();
}

// One that fails to leave must not hold up what comes next.
void ZRBaseApplicationStatus::LeaveProcedure() {
    // Cleared before OnExit, so that a nested call finds nothing to leave a second time.
    auto* leaving = std::exchange(currentProcedure_, nullptr);
    if (leaving != nullptr) engine::Guarded("leaving a procedure", [&] { leaving->OnExit(); });
}

void ZRBaseApplicationStatus::EndProcedures() {
    for (auto& registered : std::exchange(procedures_, {})) End(std::move(registered.procedure));
}

}  // namespace Vellmoor
