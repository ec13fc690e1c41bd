/*
 * Takes over the toggle's present state when enabled, because the signal tells only of later
 * changes, and listens until disabled. The toggle, word and picture may each be absent.
 */
#include "ui/framework/widgets/toggle_color_change.h"

namespace Vellmoor {

void ToggleColorChange::OnEnable() {
    if (!toggle) return;
    OnToggleChange(toggle->IsOn());
    toggle->changed.Add(this, &ToggleColorChange::OnToggleChange);
}

void ToggleColorChange::OnDisable() {
    if (toggle) toggle->changed.Remove(this, &ToggleColorChange::OnToggleChange);
}

void ToggleColorChange::OnToggleChange(bool isOn) {
    const auto& color = isOn ? lableSelectingColor : lableNormalColor;
    if (lable) lable->SetColor(color);
    if (lableImage) lableImage->SetColor(color);
}

}  // namespace Vellmoor
