/*
 * Hands pointer events to whoever has signed up for them, with one listener reused for each node.
 */
#include "engine/widgets/pointer_listener.h"

namespace Vellmoor::engine {

PointerListener& PointerListener::On(Node& node) {
    auto listener = node.Get<PointerListener>();
    return listener ? *listener : node.Add<PointerListener>();
}

void PointerListener::Send(const Signal<PointerEvent&>& signal, PointerEvent& event) {
    if (signal.IsEmpty())
        event.PassOn();
    else
        signal.Send(event);
}

void PointerListener::OnBeginDrag(PointerEvent& event) {
    // Listening to any part of a drag claims its beginning, since OnDrag() and OnEndDrag() pass
    // nothing on.
    if (dragBegun.IsEmpty() && dragged.IsEmpty() && dragEnded.IsEmpty())
        event.PassOn();
    else
        dragBegun.Send(event);
}

}  // namespace Vellmoor::engine
