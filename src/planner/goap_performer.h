// Carries out a plan, one action after the other, and makes a new one when it is over or was interrupted.
#pragma once

#include "planner/goap_planner.h"

namespace Vellmoor {

template <class Words>
class GOAPPerformer {
  public:
    using Handler = GOAPActionHandler<Words>;

    explicit GOAPPerformer(GOAPAgent<Words>& agent) : agent_(agent) {}

    // Another goal alone changes nothing: what has begun is ended first.
    void UpdateData() {
        if (!IsComplete()) return;
        auto* goal = agent_.GoalManager().CurrentGoal();
        if (goal == nullptr) return;
        auto plan = GOAPPlanner<Words>::BuildPlan(*goal, agent_.AgentState(), agent_.ActionManager());
        if (plan.empty()) return;
        plan_ = std::move(plan);
        current_ = nullptr;
        isInterrupted_ = false;
        NextAction();
    }
    void Interruptible() { isInterrupted_ = true; }
    // One that belongs to no plan, or to an earlier one, changes nothing.
    void PlanActionComplete(const Handler& handler) {
        if (&handler == current_) NextAction();
    }

  private:
    bool IsComplete() const {
        if (isInterrupted_) return true;
        return plan_.empty() && (current_ == nullptr || current_->ExcuteState() == ActionExcuteState::EXIT);
    }
    void NextAction() {
        if (isInterrupted_ || plan_.empty()) return agent_.ActionManager().Rest();
        current_ = plan_.front();
        plan_.pop_front();
        agent_.ActionManager().ExcuteNewState(*current_);
    }

    GOAPAgent<Words>& agent_;
    typename GOAPPlanner<Words>::Plan plan_;
    Handler* current_ = nullptr;
    bool isInterrupted_ = false;
};

}  // namespace Vellmoor
