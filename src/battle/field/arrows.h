// Arrows in flight. Each strikes whoever of the enemy it meets, which need not be the one at whom it was
// shot.
#pragma once

#include <vector>

#include "battle/units/battle_result.h"

namespace Vellmoor {

class BattleField;

struct LauncherItem {
    BattleUnit* shooter = nullptr;
    BattlePlanBehavior behavior = BattlePlanBehavior::NORMAL_ATTACK;
    engine::Vector2 from, to;
    float seconds = 0, flown = 0;
    bool isCurved = false;  // over somebody's head

    float Part() const { return seconds > 0 ? std::min(flown / seconds, 1.f) : 1; }
    engine::Vector2 Place() const { return engine::Between(from, to, Part()); }
};

class Arrows {
  public:
    explicit Arrows(BattleField& field) : field_(field) {}

    void Throw(LauncherItem item) { flying_.push_back(item); }
    void Step(float seconds);
    const std::vector<LauncherItem>& Flying() const { return flying_; }

  private:
    bool CheackAttackTarget(const LauncherItem& item);

    BattleField& field_;
    std::vector<LauncherItem> flying_;
};

}  // namespace Vellmoor
