/*
 * Keeps two flags, pressed and under the pointer, from which the face and the tint are worked out
 * each time they are asked for. The pointer handlers set a flag and ask for a redraw where the
 * look can change. The groups around the control are looked up anew as well, so it holds no copy
 * of their state.
 */
#include "engine/widgets/control.h"

#include "engine/widgets/group.h"

namespace Vellmoor::engine {

bool Control::IsInteractable() const {
    if (!interactable_ || !IsEnabled()) return false;
    for (const Node* node = &GetNode(); node != nullptr; node = node->Parent().Get()) {
        auto group = node->Get<Group>();
        if (group && !group->IsInteractable()) return false;
    }
    return true;
}

void Control::SetInteractable(bool interactable) {
    if (interactable == interactable_) return;
    interactable_ = interactable;
    LooksDifferent();
}

void Control::OnPress(PointerEvent& /*event*/) {
    isPressed_ = true;
    LooksDifferent();
}

void Control::OnRelease(PointerEvent& /*event*/) {
    isPressed_ = false;
    LooksDifferent();
}

void Control::OnEnter(PointerEvent& /*event*/) {
    isUnderPointer_ = true;
    // Without a press this flag changes nothing to be seen, as LooksPressed() needs both.
    if (isPressed_) LooksDifferent();
}

void Control::OnExit(PointerEvent& /*event*/) {
    isUnderPointer_ = false;
    if (isPressed_) LooksDifferent();
}

void Control::OnDisable() {
    isPressed_ = isUnderPointer_ = false;
    Widget::OnDisable();
}

const Text& Control::Face() const {
    if (!disabledFace_.empty() && !IsInteractable()) return disabledFace_;
    return !pressedFace_.empty() && LooksPressed() ? pressedFace_ : face_;
}

Color Control::Tint() const {
    // A tint only stands in for a missing face: with a disabledFace_ or pressedFace_ of its own,
    // that state is drawn untinted.
    if (!IsInteractable()) return disabledFace_.empty() ? disabledTint_ : Color();
    return pressedFace_.empty() && LooksPressed() ? pressedTint_ : Color();
}

void Control::Draw(const Brush& brush) {
    if (const auto& sprite = shown_.Get(Face())) {
        sprite->Draw(brush.painter, brush.area, {.tint = brush.tint, .scale = brush.scale});
    }
}

}  // namespace Vellmoor::engine
