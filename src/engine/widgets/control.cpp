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

Color Control::Tint() const {
    if (!IsInteractable()) return disabledTint_;
    return isPressed_ && isUnderPointer_ ? pressedTint_ : Color();
}

}  // namespace Vellmoor::engine
