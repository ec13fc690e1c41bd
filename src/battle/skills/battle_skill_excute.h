// Leads the techniques of one side, from the choice to what they do. There is one for each side; this one
// does what the player says, and EnemyBattleSkillExcute chooses by itself.
//     field.Excute(BattleSide::Ours).SelectSkill(skill);
#pragma once

#include <vector>

#include "battle/field/battle_side.h"
#include "battle/skills/battle_skill_area_indicator.h"

namespace Vellmoor {

class BattleField;

class BattleSkillExcute {
  public:
    BattleSkillExcute(BattleField& field, BattleSide side) : field_(field), side_(side) {}
    virtual ~BattleSkillExcute() = default;
    BattleSkillExcute(const BattleSkillExcute&) = delete;

    // A technique is under way: no other can be chosen.
    bool Skilling() const { return currentSkill_ != nullptr; }
    const BattleSkillModel* CurrentSkill() const { return currentSkill_; }
    BattleSkillAreaIndicator& Indicator() { return indicator_; }

    bool CanUseSkill(const BattleSkillModel& skill) const;
    virtual void SelectSkill(BattleSkillModel& skill);
    // An aura ends: the chosen one begins to cool down, one that gives way to another doesn't.
    void HaloSkillOver(BattleSkillModel& skill, bool coolsDown);

    // The fighter who does it tells when it comes to pass, and when he is done, however that comes.
    void RunSkill(const BattleUnit& attacker, std::optional<engine::Vector2> hitPos);
    void SkillOver(const BattleUnit& attacker);

    virtual void Step(float seconds);
    virtual void OnDead(BattleUnit& unit);
    virtual void OnInjured(BattleUnit& /*unit*/) {}

  protected:
    BattleUnit* Attacker() const;  // who leads the side
    void Trigger(std::optional<engine::Vector2> hitPos);
    void ComfirmSkill(engine::Vector2 hitPos);
    void ComfirmSkillImmediately();
    void ComfirmSkillHalo();
    void Release();

    BattleField& field_;
    const BattleSide side_;
    BattleSkillModel* currentSkill_ = nullptr;
    BattleUnit* user_ = nullptr;  // of the current one

  private:
    BattleSkillAreaIndicator indicator_;
};

}  // namespace Vellmoor
