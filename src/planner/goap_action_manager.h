// All that an agent can do. One action of its plan runs at a time; some that need no plan run beside it.
#pragma once

#include <algorithm>
#include <memory>
#include <vector>

#include "base/in_order.h"
#include "planner/goap_action_handler.h"

namespace Vellmoor {

template <class Words>
class GOAPActionManager {
  public:
    using Handler = GOAPActionHandler<Words>;
    using Label = typename Words::Action;
    using State = GOAPState<typename Words::Key>;

    explicit GOAPActionManager(GOAPAgent<Words>& agent) : agent_(agent) {}

    // The first one is what it does when no plan leads anywhere.
    void AddActionHandler(std::unique_ptr<Handler> handler) {
        auto* added = handler.get();
        added->AddFinishCallBack([this, added] { agent_.Performer().PlanActionComplete(*added); });
        handlers_.push_back(std::move(handler));
        if (added->Action().CanInterruptiblePlan) InsertInOrder(interruptible_, added, PriorityOf);
    }
    // It begins by itself whenever it can.
    void AddActionStateHandler(std::unique_ptr<Handler> handler) { states_.push_back(std::move(handler)); }

    Handler* GetHandler(Label label) const {
        auto found = std::ranges::find(handlers_, label, [](const auto& each) { return each->Label(); });
        return found == handlers_.end() ? nullptr : found->get();
    }
    Handler* DefaultAction() const { return handlers_.empty() ? nullptr : handlers_.front().get(); }

    // Those that make one of these facts true, in the order of the facts; of a higher priority first.
    std::vector<Handler*> HandlersFor(const std::vector<typename Words::Key>& keys,
                                      const State& wanted) const {
        std::vector<Handler*> found;
        for (auto key : keys) {
            for (const auto& handler : handlers_) {
                const auto& effects = handler->Action().Effects;
                bool helps = effects.ContainKey(key) && effects.Get(key) == wanted.Get(key);
                if (helps && std::ranges::count(found, handler.get()) == 0)
                    InsertInOrder(found, handler.get(), PriorityOf);
            }
        }
        return found;
    }

    // Something that the agent knows has changed. At most one action interrupts the plan: whoever is asked
    // and says yes has accepted.
    void UpdateData() {
        for (auto* handler : interruptible_) {
            if (!handler->CanPerformAction()) continue;
            agent_.Performer().Interruptible();
            break;
        }
        for (const auto& state : states_) {
            if (!state->IsRunning() && agent_.AgentState().ContainState(state->Action().Preconditions))
                state->Enter();
        }
    }
    void FrameFun() {
        if (isPerformAction_ && current_ != nullptr && current_->IsRunning()) current_->Execute();
        for (const auto& state : states_) {
            if (state->IsRunning()) state->Execute();
        }
    }

    // What ends may let the agent begin something else; then this one is too late.
    void ExcuteNewState(Handler& next) {
        auto* left = std::exchange(current_, &next);
        int start = ++starts_;
        isPerformAction_ = true;
        if (left != &next) next.Init();
        if (left != nullptr) left->Exit();
        if (start == starts_) next.Enter();
    }
    void Rest() { isPerformAction_ = false; }
    const Handler* Current() const { return current_; }

  private:
    static int PriorityOf(const Handler* handler) { return handler->Action().Priority; }

    GOAPAgent<Words>& agent_;
    std::vector<std::unique_ptr<Handler>> handlers_, states_;
    std::vector<Handler*> interruptible_;  // as they stood when they were added
    Handler* current_ = nullptr;
    bool isPerformAction_ = false;
    int starts_ = 0;
};

}  // namespace Vellmoor
