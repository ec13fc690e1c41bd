// What fighters notice by themselves, see goap_trigger.h.
#pragma once

#include "battle/units/battle_unit.h"

namespace Vellmoor {

class BaseBattleTrigger : public GOAPTrigger<BattleWords> {
  public:
    BaseBattleTrigger(BattleUnit& unit, int priority, StateKeyEnum sets)
        : GOAPTrigger(priority, {{sets, true}}), unit_(unit) {}

  protected:
    BattleUnit& unit_;
};

// Once, as the fight begins.
class BattleStartTrigger final : public BaseBattleTrigger {
  public:
    using BaseBattleTrigger::BaseBattleTrigger;
    bool IsTrigger() override;

  private:
    bool started_ = false;
};

class DeadTrigger final : public BaseBattleTrigger {
  public:
    using BaseBattleTrigger::BaseBattleTrigger;
    bool IsTrigger() override;
};

// Another enemy has become worse than the one for whom he goes.
class HostilityEnemyTrigger final : public BaseBattleTrigger {
  public:
    using BaseBattleTrigger::BaseBattleTrigger;
    bool IsTrigger() override;
};

// Whoever has fled stands for a while before he flees again.
class EscapeTrigger final : public BaseBattleTrigger {
  public:
    using BaseBattleTrigger::BaseBattleTrigger;
    bool IsTrigger() override;

  private:
    float timer_ = 0;
};

class InJureTrigger final : public BaseBattleTrigger {
  public:
    using BaseBattleTrigger::BaseBattleTrigger;
    bool IsTrigger() override;
};

class SkillTrigger final : public BaseBattleTrigger {
  public:
    using BaseBattleTrigger::BaseBattleTrigger;
    bool IsTrigger() override;
};

}  // namespace Vellmoor
