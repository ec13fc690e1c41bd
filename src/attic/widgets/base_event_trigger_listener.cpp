/*
 * Passes pointer and focus events on to the callbacks, and remembers press and focus in two flags
 * from which OnFrame() repeats onPress and onUpdateSelect.
 */
#include "attic/widgets/base_event_trigger_listener.h"

namespace Vellmoor {

BaseEventTriggerListener& BaseEventTriggerListener::Get(engine::Node& node) {
    auto found = node.Get<BaseEventTriggerListener>();
    return found ? *found : node.Add<BaseEventTriggerListener>();
}

void BaseEventTriggerListener::OnPress(engine::PointerEvent&) {
    // Set ahead of the callback, so that IsPress() is already true inside onDown.
    isPress_ = true;
    Tell(onDown);
}

void BaseEventTriggerListener::OnRelease(engine::PointerEvent&) {
    isPress_ = false;
    Tell(onUp);
}

void BaseEventTriggerListener::OnFocus(bool hasFocus) {
    isSelected_ = hasFocus;
    if (hasFocus) Tell(onSelect);
}

void BaseEventTriggerListener::OnFrame() {
    if (isPress_) Tell(onPress);
    if (isSelected_) Tell(onUpdateSelect);
}

// Nobody hears of the finger that leaves a hidden node.
void BaseEventTriggerListener::OnDisable() {
    isPress_ = false;
    Widget::OnDisable();
}

}  // namespace Vellmoor
