// Sends queued actions one at a time, in the order in which they came. One that fails holds the queue until
// the application resumes it; then it is sent again.
#pragma once

#include <cstdint>
#include <deque>
#include <functional>
#include <string>

#include "base/shared.h"
#include "net/actions/game_action.h"

namespace Vellmoor {

class ActionQueue {
  public:
    ActionQueue(IActionClientContext& context, int32_t clientSeqId,
                std::function<void(const Shared<GameAction>& action)> send)
        : context_(context), clientSeqId_(clientSeqId), send_(std::move(send)) {}

    void Add(const Shared<GameAction>& action);
    // It is under way or holds the queue. The answer to any other queued action was given up long ago.
    bool IsCurrent(const GameAction& action) const { return current_.Get() == &action; }
    void OnCurrentActionSuccess();
    // False when the queue goes on without the action.
    bool OnCurrentActionFailed(ErrorCode code, const std::string& message);

    void Pause() { paused_ = true; }
    void Resume();
    void Clear(const std::string& reason, bool noCallback);

    bool Paused() const { return paused_; }
    int Count() const { return static_cast<int>(waiting_.size()) + (current_ ? 1 : 0); }

  private:
    void TryDoNextAction();
    void SendCurrentAction();
    void GiveUpCurrentAction(ErrorCode code, const std::string& message);
    bool WantsLoading() const;

    IActionClientContext& context_;
    const int32_t clientSeqId_;
    const std::function<void(const Shared<GameAction>& action)> send_;

    Shared<GameAction> current_;
    std::deque<Shared<GameAction>> waiting_;
    bool paused_ = false;
    bool awaitsAnswer_ = false;  // the current one is under way
};

}  // namespace Vellmoor
