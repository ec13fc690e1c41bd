#include "battle/field/arrows.h"

#include "battle/field/battle_field.h"
#include "battle/field/battle_rules.h"

namespace Vellmoor {

// It looks around from a fifth of a second on, and in any case as it arrives.
void Arrows::Step(float seconds) {
    constexpr float firstLook = 0.2f;
    auto now = std::exchange(flying_, {});
    for (auto& item : now) {
        item.flown += seconds;
        bool hasArrived = item.flown >= item.seconds;
        bool hasHit = (item.flown > firstLook || hasArrived) && CheackAttackTarget(item);
        if (!hasHit && !hasArrived) flying_.push_back(item);
    }
}

bool Arrows::CheackAttackTarget(const LauncherItem& item) {
    bool hasHit = false;
    for (auto* unit : field_.GetBattleUnits()) {
        bool isMet = unit->Distance(item.Place()) <= TheBattleRules().arrowRadius && !unit->IsDead();
        if (!isMet || !item.shooter->IsEnemy(*unit)) continue;
        hasHit = true;
        field_.SomeBodyAttack(*item.shooter, *unit, item.behavior);
    }
    return hasHit;
}

}  // namespace Vellmoor
