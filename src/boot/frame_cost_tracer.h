// Remembers what the last frames cost and tells how that is spread. It does nothing unless it was switched on
// before.
#pragma once

#include "base/signal.h"
#include "util/tasks/range_counter.h"

namespace Vellmoor {

class IKTLogger;

struct FrameCostTracerConfig {
    static inline bool Enabled = false;
};

class FrameCostTracer : public Listener {
  public:
    FrameCostTracer();

    // One line for each part of the frames, in milliseconds.
    void LogResult(IKTLogger& logger) const;

  private:
    static constexpr size_t RememberedFrames = 4096;

    void NewData(float pre, float ktc, float render);

    FloatRangeCounter preCosts_{RememberedFrames, false};
    FloatRangeCounter ktcCosts_{RememberedFrames, false};
    FloatRangeCounter renderCosts_{RememberedFrames, false};
};

}  // namespace Vellmoor
