// Where input and drawing take their place in a frame, so that the loop need not know either of them:
//     TheFrame().draw.Add(this, &SceneView::Draw);
#pragma once

#include "base/signal.h"

namespace Vellmoor::engine {

struct FramePhases {
    Signal<> input;  // before anything else of the frame: what the player did since the last one
    Signal<> draw;   // after the late frame
};

FramePhases& TheFrame();

}  // namespace Vellmoor::engine
