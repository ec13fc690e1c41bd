// Somebody who knows some facts, wants something, and finds out by himself what to do for it:
//     GOAPAgent<FighterWords> agent({{StateKeyEnum::IDLE, true}});
//     agent.ActionManager().AddActionHandler(std::make_unique<Walk>(agent));
//     agent.GoalManager().AddGoal({GoalEnum::ATTACK, 100, {}, {{StateKeyEnum::NEAR_TARGET, true}}});
//     agent.UpdateData();  // and FrameFun() at each step from then on
// Each change of a fact is thought over at once, before the call returns.
#pragma once

#include "planner/goap_goal_manager.h"
#include "planner/goap_performer.h"
#include "planner/goap_trigger.h"

namespace Vellmoor {

template <class Words>
class GOAPAgent {
  public:
    using Key = typename Words::Key;
    using State = GOAPState<Key>;

    // When `over` is true, nothing moves it any more.
    explicit GOAPAgent(const State& known, std::optional<Key> over = {}) : known_(known), over_(over) {}
    GOAPAgent(const GOAPAgent&) = delete;

    const State& AgentState() const { return known_; }
    bool Get(Key key) const { return known_.Get(key); }
    void Set(Key key, bool value) {
        if (known_.Set(key, value)) UpdateData();
    }
    void Set(const State& news) {
        for (auto key : news.GetKeys()) Set(key, news.Get(key));
    }
    bool IsAgentOver() const { return over_ && known_.Get(*over_); }

    void FrameFun() {
        if (IsAgentOver()) return;
        triggers_.FrameFun();
        actions_.FrameFun();
    }
    void UpdateData() {
        if (IsAgentOver()) return;
        actions_.UpdateData();
        goals_.UpdateData(known_);
        performer_.UpdateData();
    }

    GOAPActionManager<Words>& ActionManager() { return actions_; }
    GOAPGoalManager<Words>& GoalManager() { return goals_; }
    GOAPTriggerManager<Words>& TriggerManager() { return triggers_; }
    GOAPPerformer<Words>& Performer() { return performer_; }

  private:
    State known_;
    std::optional<Key> over_;
    GOAPActionManager<Words> actions_{*this};
    GOAPGoalManager<Words> goals_;
    GOAPTriggerManager<Words> triggers_{*this};
    GOAPPerformer<Words> performer_{*this};
};

}  // namespace Vellmoor
