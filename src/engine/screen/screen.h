// What the player sees: a window of the desktop, or only a picture in memory. Both are drawn by the same
// painter. What was drawn stays until something is drawn over it, so a frame in which nothing changed needs
// no drawing.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/painter.h"

namespace Vellmoor::engine {

// What a finger, a mouse or a keyboard did. Positions are pixels of the screen, y downwards.
struct InputEvent {
    enum class Kind {
        PointerDown,
        PointerMove,
        PointerUp,
        Wheel,
        KeyDown,
        Text,
        Composing,  // what the input method shows so far; empty when it is done
        Quit,
        Focus,
        Pause,
        Resized,
    };
    Kind kind;
    Vector2 place;
    float amount = 0;  // of the wheel, positive away from the player; 1 or 0 for focus and pause
    std::string text;  // typed characters, or the key's name: "Backspace", "Return", "Left", "Ctrl+V" ...
    int finger = 0;    // the mouse is the first, 0; so is the first one that touches the screen
};

class Screen {
  public:
    virtual ~Screen() = default;

    virtual PixelPainter& GetPainter() = 0;  // another one once the size has changed
    virtual int Width() const = 0;
    virtual int Height() const = 0;
    // What was drawn since the last time, all of it in these areas.
    virtual void Show(const std::vector<PixelArea>& changed) = 0;
    void Show() { Show({Whole()}); }
    PixelArea Whole() const { return {0, 0, static_cast<float>(Width()), static_cast<float>(Height())}; }
    virtual std::vector<InputEvent> TakeInput() = 0;
    // While a text field has the focus, the system's input method may compose there.
    virtual void StartTextInput(const PixelArea& where) = 0;
    virtual void StopTextInput() = 0;

    // Writes what is on the screen as a PNG. False, with an error in the log, when that fails.
    bool SavePicture(const std::string& file);
};

// Null, with the reason in the log, where there is no display.
std::unique_ptr<Screen> OpenWindow(const std::string& title, int width, int height);
std::unique_ptr<Screen> OpenPicture(int width, int height);

}  // namespace Vellmoor::engine
