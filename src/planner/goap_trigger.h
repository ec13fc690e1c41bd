// Watches the world, and tells the agent what has become true.
#pragma once

#include <memory>
#include <vector>

#include "base/in_order.h"
#include "planner/goap_state.h"

namespace Vellmoor {

template <class Words>
class GOAPAgent;

template <class Words>
class GOAPTrigger {
  public:
    using State = GOAPState<typename Words::Key>;

    GOAPTrigger(int priority, const State& effects) : priority_(priority), effects_(effects) {}
    virtual ~GOAPTrigger() = default;

    int Priority() const { return priority_; }
    const State& Effects() const { return effects_; }
    virtual bool IsTrigger() = 0;

  private:
    int priority_;
    State effects_;
};

template <class Words>
class GOAPTriggerManager {
  public:
    explicit GOAPTriggerManager(GOAPAgent<Words>& agent) : agent_(agent) {}

    // Those of a higher priority first, equal ones as they came.
    void AddTrigger(std::unique_ptr<GOAPTrigger<Words>> trigger) {
        InsertInOrder(triggers_, std::move(trigger), [](const auto& each) { return each->Priority(); });
    }
    void FrameFun() {
        for (auto& trigger : triggers_) {
            if (trigger->IsTrigger()) agent_.Set(trigger->Effects());
        }
    }

  private:
    GOAPAgent<Words>& agent_;
    std::vector<std::unique_ptr<GOAPTrigger<Words>>> triggers_;
};

}  // namespace Vellmoor
