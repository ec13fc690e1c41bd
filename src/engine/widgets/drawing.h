// Draws what stands on the canvases, from back to front: parents before their children, clipped where a
// widget clips, and of long lists only what can be seen.
#pragma once

namespace Vellmoor::engine {

class Painter;

void DrawCanvases(Painter& painter);

}  // namespace Vellmoor::engine
