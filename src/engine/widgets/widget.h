// What a node shows and how it answers to a finger. Labels, pictures, controls and lists derive from it, and
// so does whatever a screen draws or touches in its own way.
#pragma once

#include <optional>

#include "engine/draw/painter.h"
#include "engine/scene/component.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {

class Rect;
struct InputEvent;

// What a widget draws itself with. Turned and mirrored nodes need nothing special: the painter does that.
struct Brush {
    Painter& painter;
    PixelArea area;  // of the widget's rectangle
    float scale;     // pixels for each scene unit
    Color tint;      // of the groups and controls around it; the widget's own colour is multiplied with it
};

// What the finger or the mouse did, on its way from the foremost widget under it to those around that one.
struct PointerEvent {
    Vector2 place;    // on the screen: pixels, y downwards
    Vector2 move;     // since the last event
    Vector2 pressed;  // where the finger came down
    float wheel = 0;  // notches, away from the player is positive

    // The widget has no use for it: the next one around it may have.
    void PassOn() { wasPassedOn = true; }
    bool wasPassedOn = false;
};

class Widget : public Component {
  public:
    Rect& GetRect() const;

    // --- Pointer. To hand an event on to another widget, call the other's handler. ---

    virtual void OnPress(PointerEvent& event) { event.PassOn(); }
    virtual void OnRelease(PointerEvent& event) { event.PassOn(); }
    // Pressed and released here, without a drag.
    virtual void OnClick(PointerEvent& event) { event.PassOn(); }
    // Whoever takes it gets the drag and its end.
    virtual void OnBeginDrag(PointerEvent& event) { event.PassOn(); }
    virtual void OnDrag(PointerEvent& /*event*/) {}
    virtual void OnEndDrag(PointerEvent& /*event*/) {}
    virtual void OnWheel(PointerEvent& event) { event.PassOn(); }
    // The pointer came to the widget or something inside it, or left both.
    virtual void OnEnter(PointerEvent& /*event*/) {}
    virtual void OnExit(PointerEvent& /*event*/) {}
    // Whether it is in the pointer's way at this point of its rectangle, in its own coordinates.
    virtual bool CatchesPointer(Vector2 /*local*/) const { return false; }

    // --- Look ---

    virtual void Draw(const Brush& /*brush*/) {}
    virtual void DrawOver(const Brush& /*brush*/) {}  // after everything inside it
    virtual Color Tint() const { return {}; }         // for itself and everything inside it
    virtual bool Clips() const { return false; }      // shows nothing of its content outside its rectangle
    virtual bool HoldsWiderContent() const { return false; }  // which is moved sideways to be seen

    // The size that it would like, where nothing else decides.
    virtual std::optional<float> WantedWidth() { return std::nullopt; }
    virtual std::optional<float> WantedHeight(float /*width*/) { return std::nullopt; }

    // --- Keyboard, while it has the focus ---

    virtual void OnFocus(bool /*hasFocus*/) {}
    // A key, typed text, or text that an input method is composing.
    virtual void OnKeyboard(const InputEvent& /*event*/) {}

  protected:
    void OnEnable() override;
    void OnDisable() override;

    // Call these after a change: of the look alone, or of something that the widget's size depends on.
    void LooksDifferent() const;
    void NeedsLayout() const;
};

}  // namespace Vellmoor::engine
