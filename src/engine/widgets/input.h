// Carries what fingers, mouse and keyboard do to the widgets under them. The window, the tests and the driver
// all come in through Take(), so that what one of them can do, the others can.
#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "base/signal.h"
#include "engine/scene/object.h"
#include "engine/screen/screen.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

// Two fingers spread or close, or the wheel turns: what lies at `place` shall be seen so many times as large.
struct ZoomEvent {
    Vector2 place, move;  // of the middle between the fingers
    float factor = 1;
};

class Input {
  public:
    void Take(const InputEvent& event);

    // The foremost widget that is in the pointer's way at this pixel of the screen, or empty.
    Handle<Widget> WidgetAt(Vector2 pixel) const;
    bool IsPointerOverWidget() const { return static_cast<bool>(WidgetAt(pointer_)); }
    Vector2 Pointer() const { return pointer_; }  // in pixels of the screen, y downwards
    bool IsPressed() const { return isPressed_; }

    // Something comes where the finger still touches what lay there before, and is all there after so many
    // seconds. Until the player can have seen it then, touches do nothing, and whoever goes on touching has
    // not seen it yet: he waits a little longer, but not for ever.
    void LetBeSeen(float comesIn = 0);
    // Something comes where he has just read on, to be read itself: he may touch it as soon as it is all
    // there, but where his finger was only after it has kept off for as long as a line takes to read.
    void LetBeRead(float comesIn);
    // For whoever finds what he touches by its name: he has seen it.
    void HasBeenSeen() { seenAt_ = allThereAt_ = readAt_ = 0; }
    static constexpr float atAGlance = 0.8f, atLast = 3, inALine = 1.8f;  // seconds

    // The widget that hears the keyboard.
    Handle<Widget> Focus() const { return focus_; }
    void SetFocus(Handle<Widget> widget);

    Signal<const std::string&> keyPressed;  // its name, whoever has the focus: "Escape", "A"

    // What the pointer does where no widget is in its way, over the bare world. A drag is no click.
    struct {
        Signal<PointerEvent&> pressed, dragged, released, clicked;
        Signal<const ZoomEvent&> zoomed;
    } world;

    // Where a text field asks for the system's input method; null in between.
    void UseScreen(Screen* screen) { screen_ = screen; }
    Screen* GetScreen() const { return screen_; }

  private:
    using Chain = std::vector<Handle<Widget>>;  // the widget in front and all around it, from the inside out
    using Handler = void (Widget::*)(PointerEvent&);

    Chain ChainAt(Vector2 pixel) const;
    Handle<Widget> Offer(const Chain& chain, Handler handler, PointerEvent& event) const;
    void Tell(const Handle<Widget>& widget, Handler handler, PointerEvent& event) const;
    void Hover(const Chain& chain, PointerEvent& event);
    void Press(const InputEvent& event);
    void WaitForAGlance();
    bool OnlyReadsOn(Vector2 place);
    void Move(const InputEvent& event);
    void Release(const InputEvent& event);
    void TurnWheel(const InputEvent& event);
    void UseTwoFingers(const InputEvent& event);

    Vector2 pointer_{-1, -1}, pressedAt_;
    bool isPressed_ = false;
    double seenAt_ = 0, seenAtLast_ = 0;  // of the real time, as all these
    double allThereAt_ = 0, readAt_ = 0, readAtLast_ = 0;
    Vector2 readOnAt_;
    Chain hovered_, pressed_;
    Handle<Widget> pressTaker_, dragged_, focus_;
    bool wasDragged_ = false;
    bool isOnWorld_ = false;  // pressed where no widget was
    std::array<std::optional<Vector2>, 2> fingers_;
    bool areTwoFingers_ = false;  // until both are gone
    Screen* screen_ = nullptr;
};

Input& TheInput();

}  // namespace Vellmoor::engine
