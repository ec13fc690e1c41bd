// A fighter uses the technique that his BattleSkillTrigger names: one action after the other, and its effect
// at its time. Whoever interrupts him before that has prevented it.
#pragma once

#include "battle/ai/battle_action_handler.h"

namespace Vellmoor {

class SkillActionHandle final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    bool CanPerformAction() override;
    void Enter() override;
    void Execute() override;
    void Exit() override;

  private:
    // From one place to another: through the air, or rolling backwards.
    struct Way {
        engine::Vector2 from, to;
        float seconds = 0, passed = 0;
        bool isFlight = false;
    };

    engine::Vector2 HitPoint() const;
    void FaceTarget();
    void ExecuteAction();
    void Act(const BattleSkillAction& action);
    void Fly(const BattleSkillAction& action);
    void Roll(const BattleSkillAction& action);
    void Command(const BattleSkillAction& action);
    void ScheduleEffects(float seconds);
    void AttackEffectRun();
    void GenAttackAnimationEffect();
    void FinishCurrentAction();
    void EndFlight();

    const BattleSkillModel* skillModel_ = nullptr;
    std::optional<engine::Vector2> hitPos_;
    size_t actionIndex_ = 0;
    bool attackEffectRuned_ = false, isFly_ = false;
    std::optional<Way> way_;
};

}  // namespace Vellmoor
