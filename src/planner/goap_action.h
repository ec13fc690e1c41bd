// What somebody can do, and what he may want. The words of his mind are three enumerations:
//     struct FighterWords { using Action = ActionEnum; using Goal = GoalEnum; using Key = StateKeyEnum; };
#pragma once

#include "planner/goap_state.h"

namespace Vellmoor {

template <class Words>
struct GOAPAction {
    typename Words::Action Label;
    int Cost = 1;
    int Priority = 0;                   // of two that cost the same, the higher one
    bool CanInterruptiblePlan = false;  // it comes at once, whatever else is going on
    GOAPState<typename Words::Key> Preconditions, Effects;
};

template <class Words>
struct GOAPGoal {
    typename Words::Goal Label;
    float Priority = 0;
    GOAPState<typename Words::Key> ActiveCondition;  // when he wants it at all
    GOAPState<typename Words::Key> Effects;          // what has to be true then
};

}  // namespace Vellmoor
