// Chooses the techniques of a side that nobody steers, and warns before those that are aimed: whoever gathers
// for one lies open to every blow.
#pragma once

#include "battle/skills/battle_skill_excute.h"
#include "battle/units/battle_timer.h"

namespace Vellmoor {

class EnemyBattleSkillExcute final : public BattleSkillExcute {
  public:
    using BattleSkillExcute::BattleSkillExcute;

    // Where a blow will fall, and what part of the warning has passed; the skill is the current one.
    struct EnemySkillWarning {
        const BattleUnit* from = nullptr;
        engine::Vector2 hitPos;
        float part = 0;
    };
    const std::optional<EnemySkillWarning>& ReadiedSkill() const { return warning_; }

    void Step(float seconds) override;
    void OnDead(BattleUnit& unit) override;
    void OnInjured(BattleUnit& unit) override;

  private:
    void Choose();
    std::optional<engine::Vector2> BestPlace(const BattleSkillModel& skill) const;
    int WeightOf(const BattleSkillModel& skill) const;
    void ReadySkill(BattleSkillModel& skill, engine::Vector2 hitPos);
    void ComfirmReadySkill();
    void CancelReadySkill();
    void StopGathering();

    float sinceChoice_ = 0;
    std::optional<EnemySkillWarning> warning_;
};

}  // namespace Vellmoor
