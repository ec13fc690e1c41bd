/*
 * Stores rules for a whole node and asks for a redraw; alpha and light go into Tint(), which
 * drawing multiplies into everything below.
 */
#include "engine/widgets/group.h"

namespace Vellmoor::engine {

void Group::SetAlpha(float alpha) {
    if (alpha == alpha_) return;
    alpha_ = alpha;
    LooksDifferent();
}

void Group::SetLight(const Color& light) {
    if (light == light_) return;
    light_ = light;
    LooksDifferent();
}

void Group::SetInteractable(bool interactable) {
    interactable_ = interactable;
    LooksDifferent();
}

}  // namespace Vellmoor::engine
