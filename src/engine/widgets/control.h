// What the player can use. It shows whether it is pressed, by a face of its own or by its colour, and does
// nothing where it or a group around it is not interactable.
#pragma once

#include "engine/pictures/sprite_slot.h"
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
    void Draw(const Brush& brush) override;
    Color Tint() const override;

  protected:
    void OnDisable() override;
    bool LooksPressed() const { return isPressed_ && isUnderPointer_ && IsInteractable(); }
    // The sprite that it shows now.
    virtual const Text& Face() const;

    FIELD_AS("face", Text, face_);
    FIELD_AS("pressedFace", Text, pressedFace_);
    FIELD_AS("disabledFace", Text, disabledFace_);
    FIELD_AS("interactable", bool, interactable_, true);
    FIELD_AS("pressedTint", Color, pressedTint_, Color{0.82f, 0.82f, 0.82f, 1});
    FIELD_AS("disabledTint", Color, disabledTint_, Color{1, 1, 1, 0.45f});

  private:
    bool isPressed_ = false, isUnderPointer_ = false;
    SpriteSlot shown_;
};

}  // namespace Vellmoor::engine
