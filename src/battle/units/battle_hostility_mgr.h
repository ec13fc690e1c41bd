// Against whom a fighter has how much: it grows when an enemy comes near or strikes him, and he goes for
// whoever has most of it.
#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "base/sign.h"

namespace Vellmoor {

class BattleUnit;

class BattleHostilityMgr {
  public:
    explicit BattleHostilityMgr(BattleUnit& owner) : owner_(owner) {}

    void ChangeHostility(BattleUnit& enemy, Sign sign, int32_t number, std::optional<int32_t> limit = {});
    int32_t GetHostility(const BattleUnit& enemy) const;
    BattleUnit* GetMax() const;  // null where he has something against nobody
    void Remove(const BattleUnit& enemy);

    void ChangeEnterNearbyHostility(BattleUnit& enemy);
    void ChangeStayNearbyHostility(BattleUnit& enemy);
    void ChangeNormalAttackHostility(BattleUnit& attacker);

    void UpdateTable(float seconds);  // forgets the dead, now and then

  private:
    struct Entry {
        BattleUnit* enemy;
        int32_t number;
    };

    BattleUnit& owner_;
    std::vector<Entry> list_;  // most of it first
    float sinceLastPurge_ = 0;
};

}  // namespace Vellmoor
