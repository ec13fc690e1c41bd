// The player aims a technique: where it would go, whom it would hit there, and how long he may still think.
// Time runs at a fifth for everybody meanwhile, but not for him.
#pragma once

#include <functional>
#include <vector>

#include "battle/skills/battle_skill_model.h"
#include "engine/geometry.h"

namespace Vellmoor {

class BattleUnit;

class BattleSkillAreaIndicator {
  public:
    // `confirmed` is told the place, once.
    void Open(BattleUnit& attacker, const BattleSkillModel& skill,
              std::function<void(engine::Vector2 hitPos)> confirmed);
    void Close();
    bool IsOpen() const { return attacker_ != nullptr; }

    // A finger lies there. `enable`: there is ground on which one can stand.
    void OnHitPointDown(engine::Vector2 place, bool enable);
    void RefreshHitPos(engine::Vector2 place, bool enable);
    void OnHitPointConfirm(bool forceConfirm);
    void Step(float seconds);

    const BattleSkillModel& Skill() const { return *skill_; }
    BattleUnit& Attacker() const { return *attacker_; }
    engine::Vector2 HitPos() const { return hitPos_; }
    bool IsHitEnable() const { return hitEnable_; }
    bool IsPlaced() const { return hitCheacking_; }  // he has touched the field
    float WaiteTimes() const { return waiteTimes_; }
    const std::vector<BattleUnit*>& Targets() const { return targets_; }

  private:
    bool NeedsGround() const;
    engine::Vector2 WithinReach(engine::Vector2 place) const;
    void CheackAreaTargets();

    BattleUnit* attacker_ = nullptr;
    const BattleSkillModel* skill_ = nullptr;
    std::function<void(engine::Vector2)> confirmed_;
    engine::Vector2 hitPos_, lastValid_;
    bool hitEnable_ = false, hitCheacking_ = false, hasValid_ = false;
    float waiteTimes_ = 0;
    std::vector<BattleUnit*> targets_;
};

}  // namespace Vellmoor
