/*
 * Translates SDL events into the engine's InputEvent, with nullopt for those that have no
 * counterpart. Mouse positions arrive in points of the window and are multiplied into pixels;
 * finger positions arrive as fractions and are multiplied by the size of the screen. Fingers
 * remembers who is down between calls, so it has to see the down and up events of a finger, not
 * just its moves.
 */
#include "engine/screen/input.h"

namespace Vellmoor::engine {

namespace {

using Kind = InputEvent::Kind;

std::optional<InputEvent> TranslateWindowEvent(const SDL_WindowEvent& event) {
    switch (event.event) {
        case SDL_WINDOWEVENT_FOCUS_GAINED:
            return InputEvent{.kind = Kind::Focus, .amount = 1};
        case SDL_WINDOWEVENT_FOCUS_LOST:
            return InputEvent{.kind = Kind::Focus, .amount = 0};
        case SDL_WINDOWEVENT_MINIMIZED:
            return InputEvent{.kind = Kind::Pause, .amount = 1};
        case SDL_WINDOWEVENT_RESTORED:
            return InputEvent{.kind = Kind::Pause, .amount = 0};
        case SDL_WINDOWEVENT_SIZE_CHANGED:
            return InputEvent{.kind = Kind::Resized};
        default:
            return std::nullopt;
    }
}

std::string KeyName(const SDL_Keysym& key) {
    std::string name = SDL_GetKeyName(key.sym);
    // The modifier keys have consecutive scancodes from left Ctrl to right GUI. Without this test,
    // pressing Ctrl alone would be named with "Ctrl+" before its own name. The GUI key counts as
    // Ctrl too, so Command with V gives "Ctrl+V".
    bool isModifier = key.scancode >= SDL_SCANCODE_LCTRL && key.scancode <= SDL_SCANCODE_RGUI;
    return key.mod & (KMOD_CTRL | KMOD_GUI) && !isModifier ? "Ctrl+" + name : name;
}

}  // namespace

std::optional<InputEvent> Translate(const SDL_Event& event, Vector2 pixelsPerPoint) {
    auto place = [&](int x, int y) {
        return Vector2{static_cast<float>(x), static_cast<float>(y)} * pixelsPerPoint;
    };
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button != SDL_BUTTON_LEFT) return std::nullopt;
            return InputEvent{.kind = event.type == SDL_MOUSEBUTTONDOWN ? Kind::PointerDown : Kind::PointerUp,
                              .place = place(event.button.x, event.button.y)};
        case SDL_MOUSEMOTION:
            return InputEvent{.kind = Kind::PointerMove, .place = place(event.motion.x, event.motion.y)};
        case SDL_MOUSEWHEEL:
            return InputEvent{.kind = Kind::Wheel,
                              .place = place(event.wheel.mouseX, event.wheel.mouseY),
                              .amount = event.wheel.preciseY};
        case SDL_KEYDOWN:
            // A typed letter usually brings a Text event as well: the key is named "A" here while
            // the text may be "a".
            return InputEvent{.kind = Kind::KeyDown, .text = KeyName(event.key.keysym)};
        case SDL_TEXTINPUT:
            return InputEvent{.kind = Kind::Text, .text = event.text.text};
        case SDL_TEXTEDITING:
            return InputEvent{.kind = Kind::Composing, .text = event.edit.text};
        case SDL_QUIT:
            return InputEvent{.kind = Kind::Quit};
        case SDL_APP_DIDENTERBACKGROUND:
            return InputEvent{.kind = Kind::Pause, .amount = 1};
        case SDL_APP_WILLENTERFOREGROUND:
            return InputEvent{.kind = Kind::Pause, .amount = 0};
        case SDL_WINDOWEVENT:
            return TranslateWindowEvent(event.window);
        default:
            return std::nullopt;
    }
}

std::optional<InputEvent> Fingers::Translate(const SDL_TouchFingerEvent& event, Vector2 screenSize) {
    bool comes = event.type == SDL_FINGERDOWN, goes = event.type == SDL_FINGERUP;
    // A new finger looks for a free place, a known one for the place with its id. If ids 7 and 9
    // hold places 0 and 1 and 7 is lifted, the next finger gets 0 while 9 stays 1. A third finger
    // finds no place, and its later moves match nothing either.
    auto finger = std::find(down_.begin(), down_.end(), comes ? std::nullopt : std::optional(event.fingerId));
    if (finger == down_.end()) return std::nullopt;  // a third one
    *finger = goes ? std::nullopt : std::optional(event.fingerId);
    return InputEvent{.kind = comes  ? Kind::PointerDown
                              : goes ? Kind::PointerUp
                                     : Kind::PointerMove,
                      .place = Vector2{event.x, event.y} * screenSize,
                      .finger = static_cast<int>(finger - down_.begin())};
}

}  // namespace Vellmoor::engine
