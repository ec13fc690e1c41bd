// All that an agent may want, and what it wants most just now.
#pragma once

#include <algorithm>
#include <deque>
#include <vector>

#include "base/in_order.h"
#include "planner/goap_action.h"

namespace Vellmoor {

template <class Words>
class GOAPGoalManager {
  public:
    using Goal = GOAPGoal<Words>;

    void AddGoal(Goal goal) { goals_.push_back(std::move(goal)); }
    const Goal* CurrentGoal() const { return current_; }

    // Of two that matter equally, the one that he has wanted for longer.
    void UpdateData(const GOAPState<typename Words::Key>& known) {
        for (const auto& goal : goals_) {
            bool isWanted = known.ContainState(goal.ActiveCondition);
            bool wasWanted = std::ranges::count(active_, &goal) > 0;
            if (isWanted && !wasWanted) InsertInOrder(active_, &goal, &Goal::Priority);
            if (!isWanted) std::erase(active_, &goal);
        }
        current_ = active_.empty() ? nullptr : active_.front();
    }

  private:
    std::deque<Goal> goals_;
    std::vector<const Goal*> active_;
    const Goal* current_ = nullptr;
};

}  // namespace Vellmoor
