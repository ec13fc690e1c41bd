// Spreads long work over frames: how much of the current frame's time is used, and calls that come later.
// Main thread only.
#pragma once

#include <functional>

namespace Vellmoor {

// What the parts of a frame cost, in seconds.
struct KTFrameCostBoard {
    static KTFrameCostBoard& Current();

    float KTCoutineCost = 0;  // the steps of bundled routines
    float RenderCost = 0;     // drawing the last frame
};

class KTUtilsEx {
  public:
    // Seconds since somebody first asked in this frame.
    static float ElaspsedThisFrame();
    // True when what is used, together with the drawing that is still to come, exceeds the time of one frame.
    static bool IsOverOneFrame();

    // After so many seconds of game time or of real time; without a time in the next frame.
    static void CallWithDelay(std::function<void()> callback, float time, bool realTime = false);
};

}  // namespace Vellmoor
