/*
 * Adds up the time and scans the surroundings about once a second, raising the owner's hostility
 * toward living enemies, more for a newcomer than for one who stayed.
 */
#include "battle/units/battle_radar.h"

#include "battle/field/battle_field.h"

namespace Vellmoor {

void BattleRadar::Update(float seconds) {
    constexpr float timesBetween = 1;
    sinceLastScan_ += seconds;
    if (sinceLastScan_ < timesBetween) return;
    sinceLastScan_ = 0;
    Scan();
}

// Whoever comes back while others stayed, has never been away.
void BattleRadar::Scan() {
    constexpr float radius = 6;
    auto near = owner_.Field().FindNearbyDistanceBattleUnit(owner_, radius);
    if (near.empty()) return nearby_.clear();
    for (auto* other : near) {
        // Inserted before the test below, so friends and the dead are remembered as well.
        bool isNew = nearby_.insert(other).second;
        if (!owner_.IsEnemy(*other) || other->IsDead()) continue;
        isNew ? owner_.Hostility().ChangeEnterNearbyHostility(*other)
              : owner_.Hostility().ChangeStayNearbyHostility(*other);
    }
}

}  // namespace Vellmoor
