// Does what an action only describes. Whoever derives from it says what happens at each step, and calls
// OnComplete() when it is done; then the agent knows the action's effects.
#pragma once

#include <functional>

#include "planner/goap_action.h"

namespace Vellmoor {

template <class Words>
class GOAPAgent;

enum class ActionExcuteState { INIT, ENTER, EXCUTE, EXIT };

template <class Words>
class GOAPActionHandler {
  public:
    GOAPActionHandler(GOAPAgent<Words>& agent, GOAPAction<Words> action)
        : agent_(agent), action_(std::move(action)) {}
    virtual ~GOAPActionHandler() = default;
    GOAPActionHandler(const GOAPActionHandler&) = delete;

    const GOAPAction<Words>& Action() const { return action_; }
    typename Words::Action Label() const { return action_.Label; }
    ActionExcuteState ExcuteState() const { return state_; }
    bool IsRunning() const {
        return state_ == ActionExcuteState::ENTER || state_ == ActionExcuteState::EXCUTE;
    }
    void AddFinishCallBack(std::function<void()> callback) { whenFinished_ = std::move(callback); }

    virtual bool CanPerformAction() { return agent_.AgentState().ContainState(action_.Preconditions); }

    void Init() { state_ = ActionExcuteState::INIT; }
    virtual void Enter() {
        ++runs_;
        state_ = ActionExcuteState::ENTER;
    }
    virtual void Execute() { state_ = ActionExcuteState::EXCUTE; }
    // Also where it isn't done yet: whatever it was for counts as true then.
    virtual void Exit() {
        if (IsRunning()) OnComplete();
    }

  protected:
    // News of its effects may let the agent begin something else, even this very action again.
    void OnComplete() {
        if (!IsRunning()) return;
        state_ = ActionExcuteState::EXIT;
        int run = runs_;
        agent_.Set(action_.Effects);
        if (run == runs_ && whenFinished_) whenFinished_();
    }
    void ChangePriority(int priority) { action_.Priority = priority; }

    GOAPAgent<Words>& agent_;

  private:
    GOAPAction<Words> action_;
    ActionExcuteState state_ = ActionExcuteState::INIT;
    int runs_ = 0;
    std::function<void()> whenFinished_;
};

}  // namespace Vellmoor
