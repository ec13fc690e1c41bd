/*
 * Builds the table by which a fighter decides: actions with their needs and effects, goals with
 * the states that call for them, and triggers that set states to true. The rows are tied together
 * by their state keys alone: what one action brings about is what another needs. Thus an alert
 * fighter finds an enemy and may move, moving brings him near, a blow takes CAN_ATTACK away and
 * resting gives it back. A changed key in one row can leave another row without a way to it.
 */
#include "battle/ai/general_ai_agent.h"

#include "battle/ai/battle_action_handler.h"
#include "battle/ai/battle_triggers.h"
#include "battle/skills/skill_action_handle.h"

namespace Vellmoor {

using enum StateKeyEnum;

namespace {

using Agent = GOAPAgent<BattleWords>;
using State = Agent::State;

// Names each key of StateKeyEnum, so a new key belongs here too. IDLE alone starts as true.
// CAN_ESCAPE starts as false, so even the first flight has to wait for the timer of EscapeTrigger.
const State nothingYet{{ENTER_BATTLE_FIELD, false}, {FIND_ENEMY, false},  {IDLE, true},
                       {IS_ESCAPE, false},          {IS_REVENGE, false},  {CAN_ESCAPE, false},
                       {CAN_MOVE, false},           {NEAR_TARGET, false}, {CAN_ATTACK, false},
                       {IS_INJURE, false},          {IS_DEAD, false},     {IS_OVER, false},
                       {Exercise_SKILL, false}};

class Assembly {
  public:
    Assembly(BattleUnit& unit, Agent& agent) : unit_(unit), agent_(agent) {}

    // Cost, priority, whether it interrupts others; then what it needs, and what it brings about. The first
    // one is what he does when no plan leads anywhere.
    void AddActions() {
        // Turns IDLE to false, which ALERT needs, so a fighter who has just entered passes through
        // here before he looks for an enemy.
        Add<IdleHandler>({ActionEnum::IDLE,
                          1,
                          0,
                          false,
                          {{ENTER_BATTLE_FIELD, true},
                           {IDLE, true},
                           {CAN_MOVE, false},
                           {CAN_ATTACK, false},
                           {IS_DEAD, false},
                           {IS_INJURE, false},
                           {Exercise_SKILL, false}},
                          {{IDLE, false}}});
        // Out of reach he needs MOVE first, the one action that brings NEAR_TARGET about.
        Add<AttackHandler>({ActionEnum::ATTACK,
                            1,
                            80,
                            false,
                            {{NEAR_TARGET, true}, {FIND_ENEMY, true}, {CAN_ATTACK, true}},
                            {{CAN_ATTACK, false}}});
        Add<AlertHandler>({ActionEnum::ALERT,
                           1,
                           0,
                           false,
                           {{FIND_ENEMY, false},
                            {IDLE, false},
                            {IS_INJURE, false},
                            {IS_DEAD, false},
                            {IS_OVER, false},
                            {IS_REVENGE, false}},
                           {{FIND_ENEMY, true}, {CAN_MOVE, true}, {NEAR_TARGET, false}}});
        // Apart from their names the three differ in priority alone, so needs and effects don't
        // tell which injury it is.
        for (auto [injury, priority] :
             {std::pair(ActionEnum::INJURE_BREAK, 0), std::pair(ActionEnum::INJURE_REPEL, 0),
              std::pair(ActionEnum::INJURE_XUANYUN, 100)})
            Add<InjureHandler>(
                {injury, 0, priority, true, {{IS_INJURE, true}, {IS_DEAD, false}}, {{IS_INJURE, false}}});
        Add<DeadHandler>({ActionEnum::DEAD, 0, 1000, true, {{IS_DEAD, true}}, {{IS_OVER, true}}});
        // Uses up CAN_MOVE; ALERT, ATTACK_IDLE and REVENGE give it back.
        Add<MoveHandler>(
            {ActionEnum::MOVE, 5, 70, false, {{CAN_MOVE, true}}, {{NEAR_TARGET, true}, {CAN_MOVE, false}}});
        Add<AttackIdleHandler>({ActionEnum::ATTACK_IDLE,
                                1,
                                0,
                                false,
                                {{FIND_ENEMY, true},
                                 {NEAR_TARGET, true},
                                 {CAN_ATTACK, false},
                                 {IS_DEAD, false},
                                 {IS_INJURE, false}},
                                {{CAN_ATTACK, true}, {CAN_MOVE, true}}});
        // Takes away CAN_ESCAPE, whereupon EscapeTrigger starts counting again, and NEAR_TARGET,
        // so that he has to walk up before his next blow.
        Add<EscapeHandler>(
            {ActionEnum::ESCAPE,
             1,
             5,
             false,
             {{IS_ESCAPE, true}, {CAN_ESCAPE, true}, {IS_INJURE, false}, {IS_DEAD, false}, {IS_OVER, false}},
             {{CAN_ESCAPE, false}, {IS_ESCAPE, false}, {NEAR_TARGET, false}}});
        // Clearing IS_REVENGE lets HostilityEnemyTrigger speak again, for it is silent while that
        // flag stands.
        Add<RevengeHandler>(
            {ActionEnum::REVENGE,
             1,
             50,
             true,
             {{IS_REVENGE, true}, {IS_DEAD, false}, {IS_INJURE, false}},
             {{IS_REVENGE, false}, {NEAR_TARGET, false}, {FIND_ENEMY, true}, {CAN_MOVE, true}}});
        Add<SkillActionHandle>(
            {ActionEnum::Exercise_SKILL, 1, 800, true, {{Exercise_SKILL, true}}, {{Exercise_SKILL, false}}});
    }

    // Priority; then when he wants it, and what has to be true for it.
    void AddGoals() {
        // From death at 1000 the goals go down over skill 800, injury 500, revenge 120 and attack
        // 100 to escape 5, resting 2 and alert 1.
        auto& goals = agent_.GoalManager();
        // ATTACK and ATTACK_IDLE want opposite values of CAN_ATTACK, so they aren't called for
        // together, and the result of each calls for the other.
        goals.AddGoal(
            {GoalEnum::ATTACK, 100, {{FIND_ENEMY, true}, {CAN_ATTACK, true}}, {{CAN_ATTACK, false}}});
        goals.AddGoal({GoalEnum::ALERT,
                       1,
                       {{ENTER_BATTLE_FIELD, true},
                        {FIND_ENEMY, false},
                        {IS_INJURE, false},
                        {IS_DEAD, false},
                        {IS_REVENGE, false}},
                       {{CAN_MOVE, true}, {FIND_ENEMY, true}}});
        goals.AddGoal({GoalEnum::ATTACK_IDLE,
                       2,
                       {{FIND_ENEMY, true}, {CAN_ATTACK, false}},
                       {{CAN_MOVE, true}, {CAN_ATTACK, true}}});
        goals.AddGoal({GoalEnum::INJURE, 500, {{IS_INJURE, true}, {IS_DEAD, false}}, {{IS_INJURE, false}}});
        goals.AddGoal({GoalEnum::DEAD, 1000, {{IS_DEAD, true}}, {{IS_OVER, true}}});
        goals.AddGoal({GoalEnum::ESCAPE,
                       5,
                       {{ENTER_BATTLE_FIELD, true},
                        {IS_ESCAPE, true},
                        {CAN_ESCAPE, true},
                        {IS_INJURE, false},
                        {IS_DEAD, false}},
                       {{IS_ESCAPE, false}, {CAN_ESCAPE, false}}});
        goals.AddGoal({GoalEnum::REVENGE,
                       120,
                       {{IS_REVENGE, true}, {IS_DEAD, false}, {IS_INJURE, false}},
                       {{IS_REVENGE, false}, {NEAR_TARGET, false}, {FIND_ENEMY, true}, {CAN_MOVE, true}}});
        goals.AddGoal({GoalEnum::Exercise_SKILL, 800, {{Exercise_SKILL, true}}, {{Exercise_SKILL, false}}});
    }

    void AddTriggers() {
        Watch<BattleStartTrigger>(1, ENTER_BATTLE_FIELD);
        Watch<DeadTrigger>(1000, IS_DEAD);
        Watch<HostilityEnemyTrigger>(50, IS_REVENGE);
        Watch<EscapeTrigger>(10, IS_ESCAPE);
        Watch<InJureTrigger>(100, IS_INJURE);
        Watch<SkillTrigger>(150, Exercise_SKILL);
    }

  private:
    template <class Handler>
    void Add(GOAPAction<BattleWords> action) {
        // The parameter's type is fixed, so the bare braces of each call turn into a GOAPAction
        // and just the handler has to be named.
        agent_.ActionManager().AddActionHandler(std::make_unique<Handler>(unit_, agent_, std::move(action)));
    }
    template <class Trigger>
    void Watch(int priority, StateKeyEnum sets) {
        // Each trigger keeps a reference to the unit, which therefore has to outlive the agent.
        agent_.TriggerManager().AddTrigger(std::make_unique<Trigger>(unit_, priority, sets));
    }

    BattleUnit& unit_;
    Agent& agent_;
};

}  // namespace

std::unique_ptr<Agent> MakeGeneralAIAgent(BattleUnit& unit) {
    auto agent = std::make_unique<Agent>(nothingYet, IS_OVER);
    Assembly assembly(unit, *agent);
    assembly.AddActions();
    assembly.AddGoals();
    assembly.AddTriggers();
    return agent;
}

}  // namespace Vellmoor
