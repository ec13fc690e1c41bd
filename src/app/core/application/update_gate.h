// Lets work through at an interval of its own instead of at every fixed step. The frames after a fixed step
// go the way that it went.
#pragma once

#include "engine/loop/clock.h"

namespace Vellmoor {

class UpdateGate {
  public:
    // In seconds; 0 for every fixed step.
    float UpdateDeltaTime() const { return updateDeltaTime_; }
    void SetUpdateDeltaTime(float seconds) { updateDeltaTime_ = seconds; }

    // Counts a fixed step. True when the interval is over, and always where there is none.
    bool IsRun(float step = engine::Clock::fixedStep) {
        if (updateDeltaTime_ <= 0) return true;
        runtime_ += step;
        if (runtime_ + engine::Clock::grain < updateDeltaTime_) return false;
        runtime_ = 0;
        return true;
    }
    bool LateTime() { return IsRun(); }

  protected:
    bool PassFixedStep(float step = engine::Clock::fixedStep) { return isOnTime_ = IsRun(step); }
    bool IsOnTime() const { return isOnTime_; }

  private:
    float updateDeltaTime_ = 0;
    float runtime_ = 0;
    bool isOnTime_ = false;
};

}  // namespace Vellmoor
