// Notices who is near a fighter, now and then: an enemy who comes or stays makes him hostile.
#pragma once

#include <set>

namespace Vellmoor {

class BattleUnit;

class BattleRadar {
  public:
    explicit BattleRadar(BattleUnit& owner) : owner_(owner) {}

    void Update(float seconds);

  private:
    void Scan();

    BattleUnit& owner_;
    std::set<const BattleUnit*> nearby_;  // since somebody was near at all
    float sinceLastScan_ = 0;
};

}  // namespace Vellmoor
