// Finds out what to do for a goal, from its end: it takes the cheapest action that brings something which is
// still missing, then whatever that action needs, until all is true already.
#pragma once

#include <deque>

#include "planner/goap_action_manager.h"

namespace Vellmoor {

template <class Words>
class GOAPPlanner {
  public:
    using Handler = GOAPActionHandler<Words>;
    using State = GOAPState<typename Words::Key>;
    using Plan = std::deque<Handler*>;  // what comes first, first

    // Empty where nothing is missing. Where nothing helps, what the agent does by default.
    static Plan BuildPlan(const GOAPGoal<Words>& goal, const State& known,
                          const GOAPActionManager<Words>& actions) {
        Plan plan;
        Node node;
        node.wanted.Set(goal.Effects);
        AssumeWhatIsKnown(node, known);
        while (node.Missing() > 0) {
            auto best = CheapestStepBefore(node, known, actions);
            if (best.action == nullptr) return {actions.DefaultAction()};
            plan.push_front(best.action);
            node = best;
        }
        return plan;
    }

  private:
    // What is assumed to be true before the actions that are planned already, and what has to be.
    struct Node {
        State current, wanted;
        Handler* action = nullptr;
        int cost = 0;

        int Missing() const { return current.CountDifferences(wanted); }
    };

    static void AssumeWhatIsKnown(Node& node, const State& known) {
        for (auto key : node.current.GetNotExistKeys(node.wanted)) node.current.Set(key, known.Get(key));
    }

    static Node CheapestStepBefore(const Node& node, const State& known,
                                   const GOAPActionManager<Words>& actions) {
        Node best;
        for (auto* handler :
             actions.HandlersFor(node.current.GetValueDifferences(node.wanted), node.wanted)) {
            auto step = StepBefore(node, *handler, known);
            bool isBetter = best.action == nullptr || step.cost < best.cost;
            if (isBetter) best = step;  // those that cost the same come with the higher priority first
        }
        return best;
    }

    // What is wanted already stays so, whatever the action would like.
    static Node StepBefore(const Node& node, Handler& handler, const State& known) {
        const auto& action = handler.Action();
        Node step{node.current, node.wanted, &handler};
        step.current.Set(step.wanted.GetSameData(action.Effects));
        for (auto key : action.Preconditions.GetKeys()) {
            if (!step.wanted.ContainKey(key)) step.wanted.Set(key, action.Preconditions.Get(key));
        }
        AssumeWhatIsKnown(step, known);
        step.cost = action.Cost + step.Missing();
        return step;
    }
};

}  // namespace Vellmoor
