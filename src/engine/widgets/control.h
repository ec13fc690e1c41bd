// What the player can use: it shows whether it is pressed, and does nothing where it or a group around it is not
// interactable.
#pragma once

#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

class Control : public Widget {
  public:
    // Together with all groups around it.
    bool IsInteractable() const;
    void SetInteractable(bool interactable);

    void OnPress(PointerEvent& event) override;
    void OnRelease(PointerEvent& event) override;
    void OnEnter(PointerEvent& event) override;
    void OnExit(PointerEvent& event) override;
    bool CatchesPointer(Vector2 /*local*/) const override { return true; }
    Color Tint() const override;

  protected:
    void OnDisable() override;
    bool IsPressed() const { return isPressed_; }

    FIELD_AS("interactable", bool, interactable_, true);
    FIELD_AS("pressedTint", Color, pressedTint_, Color{0.82f, 0.82f, 0.82f, 1});
    FIELD_AS("disabledTint", Color, disabledTint_, Color{1, 1, 1, 0.45f});

  private:
    bool isPressed_ = false, isUnderPointer_ = false;
};

}  // namespace Vellmoor::engine
