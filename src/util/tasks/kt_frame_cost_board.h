// What the parts of a frame cost, in seconds. The frame hub and the routine bundler write it down; whoever
// wants to know is told at the end of each frame.
#pragma once

#include "base/signal.h"

namespace Vellmoor {

struct KTFrameCostBoardConfig {
    static inline bool Enabled = false;  // whether OnFrameEnd is sent
};

class KTFrameCostBoard {
  public:
    static KTFrameCostBoard& Current();

    float PreRenderCost = 0;   // everything before drawing but the bundled routines
    float KTCoutineCost = 0;   // the steps of bundled routines
    float RenderCost = 0;      // drawing
    float LastRenderCost = 0;  // drawing the frame before this one

    Signal<float, float, float> OnFrameEnd;  // the first three

    void Clear();  // when a frame begins
    void Trigger();
};

}  // namespace Vellmoor
