/*
 * Runs a small state machine over current_, paused_ and awaitsAnswer_. Add and each finished
 * action lead to TryDoNextAction, which moves the front of waiting_ into current_, and
 * SendCurrentAction hands it to send_. The owner has to report the outcome through
 * OnCurrentActionSuccess or OnCurrentActionFailed, or current_ stays taken and nothing else starts
 * until Clear. A failed action stays in current_ with awaitsAnswer_ false, which tells Resume to
 * send it again.
 */
#include "net/client/action_queue.h"

#include <algorithm>

#include "log/kt_log_manager.h"
#include "net/client/action_client_context.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("AClient");

// So often may a server refuse the same action before the queue goes on without it.
constexpr int mostRefusals = 3;

// The server has looked at the action and doesn't want it. That the player has to log in, or that the server
// is busy, says nothing about the action.
bool IsVerdict(ErrorCode code) {
    switch (code) {
        case ErrorCode::Server_NeedLogIn:
        case ErrorCode::KServer_KickedOut:
        case ErrorCode::Server_ReplacedByNewLogin:
        case ErrorCode::Server_Maintain:
        case ErrorCode::Server_OpTimedout:
            return false;
        default:
            // Codes at or below Success never count as a refusal.
            return code > ErrorCode::Success;
    }
}

}  // namespace

void ActionQueue::Add(const Shared<GameAction>& action) {
    action->IsQueued = true;
    waiting_.push_back(action);
    if (paused_) {
        logger->Warn("A#{1} [{2}] Queued, bShowLoading={3} Queue暂停，共 [{4}]。N#{0}",
                     {clientSeqId_, action->ActionId, action->ContextString(), action->Request.showLoading,
                      waiting_.size()});
    }
    TryDoNextAction();
}

void ActionQueue::TryDoNextAction() {
    // One action at a time: while current_ is set, new ones only wait.
    if (paused_ || current_) return;
    if (waiting_.empty()) {
        context_.SetShowLoading(false);
        logger->Trace("N#{0} 所有指令都已经发送完成。", {clientSeqId_});
        return;
    }
    current_ = std::move(waiting_.front());
    waiting_.pop_front();
    SendCurrentAction();
}

void ActionQueue::SendCurrentAction() {
    context_.SetShowLoading(WantsLoading());
    // Set before sending, so that Resume won't send the same action twice.
    awaitsAnswer_ = true;
    try {
        send_(current_);
    } catch (const std::exception& error) {
        logger->Error(std::current_exception(), "A#{1} 无法发送。N#{0}", {clientSeqId_, current_->ActionId});
        // An action that can't even be sent is dropped at once, without a pause, because sending
        // it again would hold up those behind it.
        GiveUpCurrentAction(ErrorCode::ClientException, error.what());
    }
}

bool ActionQueue::WantsLoading() const {
    // A quiet action also shows the indicator if one behind it wants it.
    return current_->Request.showLoading ||
           std::any_of(waiting_.begin(), waiting_.end(),
                       [](const auto& action) { return action->Request.showLoading; });
}

void ActionQueue::OnCurrentActionSuccess() {
    current_ = nullptr;
    TryDoNextAction();
}

bool ActionQueue::OnCurrentActionFailed(ErrorCode code, const std::string& message) {
    awaitsAnswer_ = false;
    // Only verdicts raise the count, which stays with the action across pauses. The first and
    // second pause the queue, the third gives the action up; a busy server in between changes
    // nothing.
    if (IsVerdict(code) && ++current_->Refusals == mostRefusals) {
        logger->Error("[{2}]-[{3}] 服务端始终拒绝 A#{1}，放弃。N#{0}",
                      {clientSeqId_, current_->ActionId, NameOf(code), message});
        GiveUpCurrentAction(code, message);
        return false;
    }
    paused_ = true;
    logger->Warn("ActionQueue暂停，调用缺省错误处理函数。待发送 {1} 个。N#{0} ", {clientSeqId_, Count()});
    return true;
}

void ActionQueue::GiveUpCurrentAction(ErrorCode code, const std::string& message) {
    // Emptied before the callback runs, so the callback may add an action that starts at once. The
    // call below then finds current_ taken and does nothing.
    auto action = std::exchange(current_, nullptr);
    action->InvokeErrorCallback(code, message);
    TryDoNextAction();
}

void ActionQueue::Resume() {
    logger->Info("ActionQueue被恢复。有 [{1}] 个Action。N#{0} ", {clientSeqId_, Count()});
    // Resuming a queue that isn't paused must not send anything again.
    if (!std::exchange(paused_, false)) return;
    if (!current_) return TryDoNextAction();
    // An action sent before Pause may still be awaiting its answer; then there is nothing to send.
    if (!awaitsAnswer_) SendCurrentAction();
}

void ActionQueue::Clear(const std::string& reason, bool noCallback) {
    // The callbacks below walk this local list, so they can add new actions without disturbing it.
    auto dropped = std::exchange(waiting_, {});
    if (current_) dropped.push_front(std::exchange(current_, nullptr));
    paused_ = false;
    context_.SetShowLoading(false);

    std::vector<std::string> ids;
    for (const auto& action : dropped) ids.push_back(std::to_string(action->ActionId));
    logger->Info(
        "ClearActionQueue({1}), [{2}] N#{0}： 删除 [{3}] 个Action [{4}]",
        {clientSeqId_, noCallback ? "无回调" : "有回调", reason, ids.size(), StringExt::JoinC(ids, ", ")});
    if (noCallback) return;
    for (const auto& action : dropped)
        action->InvokeErrorCallback(ErrorCode::UserCanceled, "ActionQueue被用户关闭");
}

}  // namespace Vellmoor
