/*
 * Shifts the node by the change in a wrapped offset, so its starting place needn't be stored.
 */
#include "ui/screens/start/drifting.h"

#include <cmath>

#include "engine/loop/clock.h"
#include "engine/scene/node.h"

namespace Vellmoor {

void Drifting::OnFrame() {
    float next = std::fmod(gone_ + speed * engine::TheClock().FrameTime(), way);
    auto place = GetNode().LocalPosition();
    // With a way of 1080, an offset of 1075 plus 10 wraps to 5, and x moves by -1070.
    place.x += next - gone_;
    GetNode().SetLocalPosition(place);
    gone_ = next;
}

}  // namespace Vellmoor
