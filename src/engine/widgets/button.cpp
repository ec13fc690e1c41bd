/*
 * Sends its signal for a click, but only while interactable.
 */
#include "engine/widgets/button.h"

namespace Vellmoor::engine {

void Button::OnClick(PointerEvent& /*event*/) {
    if (IsInteractable()) clicked.Send();
}

}  // namespace Vellmoor::engine
