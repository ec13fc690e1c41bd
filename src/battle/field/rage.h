// What the techniques of one side cost. It grows by itself, up to 10; an aura takes its part of that for as
// long as it is on.
#pragma once

#include <algorithm>

namespace Vellmoor {

class Rage {
  public:
    static constexpr int MAX_NUQI = 10;

    float NuQi() const { return nuQi_; }
    int FixCostNuQi() const { return fixCost_; }

    // Whole points count: 2.9 can't pay 3.
    bool CanSpendNuQI(int cost) const { return static_cast<int>(nuQi_) >= cost; }
    bool CostNuQi(int cost) {
        if (!CanSpendNuQI(cost)) return false;
        nuQi_ -= static_cast<float>(cost);
        return true;
    }
    bool CanSpendNuQiFix(int cost) const { return MAX_NUQI - fixCost_ >= cost; }
    bool CostFixNuQi(int cost) {  // below 0 it is given back
        if (!CanSpendNuQiFix(cost)) return false;
        fixCost_ = std::min(fixCost_ + cost, MAX_NUQI);
        nuQi_ = std::clamp(nuQi_, 0.f, Most());
        return true;
    }
    void RestoreOneSecond() {
        constexpr float usual = 0.4f;
        nuQi_ = std::max(nuQi_, std::min(nuQi_ + usual * Most() / MAX_NUQI, Most()));
    }

  private:
    float Most() const { return static_cast<float>(MAX_NUQI - fixCost_); }

    float nuQi_ = 0;
    int fixCost_ = 0;
};

}  // namespace Vellmoor
