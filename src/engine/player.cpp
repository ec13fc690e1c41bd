/*
 * Turns a player's gestures into input events and lets the engine pass frames so that the game
 * reacts. Gestures on a control go through Reach(), which scrolls if needed, checks by
 * WhatCovers() that the control is in front, and gives the pixel to use. Those on a pixel send
 * their events unchecked. Nothing calls a widget directly, so a gesture meets the same obstacles
 * as a real touch.
 */
#include "engine/player.h"

#include "engine/widgets/canvas.h"
#include "engine/widgets/input.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/scroll_area.h"

namespace Vellmoor::engine {

// Stops right below a canvas, whose own name is left out: a sheet in Menu on a canvas gives
// "Menu/sheet".
std::string PathOf(const Node& node) {
    auto parent = node.Parent();
    return !parent || parent->Get<Canvas>() ? node.Name() : PathOf(*parent) + "/" + node.Name();
}

Vector2 Player::MiddleOf(const Component& control) {
    const Node& node = control.GetNode();
    if (!node.IsActive()) throw Error(PathOf(node) + " is hidden");
    const Rect* rect = Rect::Of(node);
    if (rect == nullptr || !rect->GetCanvas()) throw Error(PathOf(node) + " is on no canvas");
    return rect->ToScreen(rect->Local().Middle());
}

std::string Player::WhatCovers(const Component& control) {
    auto front = TheInput().WidgetAt(MiddleOf(control));
    if (!front) return "nothing that can be touched";
    // Walks up from the widget in front, so a hit on something inside the control, such as its
    // label, counts as a hit on the control.
    for (const Node* node = &front->GetNode(); node != nullptr; node = node->Parent().Get()) {
        if (node == &control.GetNode()) return "";
    }
    return PathOf(front->GetNode());
}

void Player::ScrollIntoView(const Component& control) {
    for (auto node = control.GetNode().Parent(); node; node = node->Parent()) {
        auto list = node->Get<ScrollArea>();
        if (!list) continue;
        // Scrolls the nearest list only. The control has a Rect here, as Reach() called
        // WhatCovers() before, which raises an error without one.
        list->ScrollTo(*Rect::Of(control.GetNode()));
        engine_.Pass(0);
        return;
    }
}

// While a list scrolls a frame passes, in which the game may close the window.
Vector2 Player::Reach(const Component& control) {
    // Taken before the scrolling: after that frame only the handle can tell whether the control
    // still exists.
    Handle<const Component> there(&control);
    if (!WhatCovers(control).empty()) ScrollIntoView(control);
    std::string cover = WhatCovers(*there);
    if (!cover.empty()) throw Error(PathOf(there->GetNode()) + " is covered by " + cover);
    TheInput().HasBeenSeen();
    // Measured again, since scrolling has moved the control.
    return MiddleOf(*there);
}

void Player::Send(InputEvent::Kind kind, Vector2 pixel, float amount, std::string_view text) {
    engine_.Send({kind, pixel, amount, std::string(text)});
    engine_.Pass(0);
}

void Player::PointTo(Vector2 pixel) {
    Send(InputEvent::Kind::PointerMove, pixel);
}

void Player::Press(Vector2 pixel) {
    Send(InputEvent::Kind::PointerDown, pixel);
}

void Player::Release(Vector2 pixel) {
    Send(InputEvent::Kind::PointerUp, pixel);
}

void Player::Click(const Component& control) {
    Vector2 middle = Reach(control);
    // From here on only the pixel is used; the frame after the press may already destroy the
    // control.
    Press(middle);
    Release(middle);
}

void Player::Touch(const TouchArea& area) {
    const Node& node = area.GetNode();
    auto camera = Camera::Current();
    if (!camera || !node.IsActive()) throw Error(node.Name() + " is hidden");
    Vector2 middle = area.MiddleOnScreen(*camera);
    // Widgets lie in front of the world, so they are asked before the other touch areas. Nothing
    // is scrolled here.
    if (auto widget = TheInput().WidgetAt(middle))
        throw Error(node.Name() + " is covered by " + PathOf(widget->GetNode()));
    auto under = TouchArea::At(middle);
    if (under.empty() || under.front().Get() != &area)
        throw Error(node.Name() + " is covered by " +
                    (under.empty() ? "nothing" : under.front()->GetNode().Name()));
    TheInput().HasBeenSeen();
    Press(middle);
    Release(middle);
}

void Player::Drag(const Component& control, Vector2 way, float seconds) {
    Vector2 from = Reach(control);
    // Scene units point upwards and pixels downwards, so y changes its sign: a way of (0, 100) at
    // scale 2 ends 200 pixels higher, at a smaller y.
    Drag(from, from + way * Vector2{1, -1} * ScreenFit::Now().scale, seconds);
}

void Player::Drag(Vector2 from, Vector2 to, float seconds) {
    constexpr int steps = 8;
    Press(from);
    for (int step = 1; step <= steps; ++step) {
        // Sent past Send(), whose frame takes no time: 0.2 seconds become eight frames of 0.025.
        // The last move lands on `to`, so the release adds no movement.
        engine_.Send({InputEvent::Kind::PointerMove, Between(from, to, static_cast<float>(step) / steps)});
        engine_.Pass(seconds / steps);
    }
    Release(to);
}

void Player::Spread(Vector2 middle, float factor, float seconds) {
    constexpr int steps = 8;
    // The smaller distance is 120 at either end: factor 2 goes from 120 to 240, factor 0.5 from
    // 240 to 120. The factor must be above zero.
    float apart = factor < 1 ? 120 / factor : 120;  // pixels from the middle
    auto send = [&](InputEvent::Kind kind, float distance) {
        for (int finger : {0, 1}) {
            Vector2 away{finger == 0 ? -distance : distance, 0};
            engine_.Send({.kind = kind, .place = middle + away, .finger = finger});
        }
    };
    send(InputEvent::Kind::PointerDown, apart);
    for (int step = 1; step <= steps; ++step) {
        // Each step multiplies the distance by the same ratio, so the zoom is even: with factor 2,
        // step 4 is at about 170 pixels, not 180.
        send(InputEvent::Kind::PointerMove, apart * std::pow(factor, static_cast<float>(step) / steps));
        engine_.Pass(seconds / steps);
    }
    send(InputEvent::Kind::PointerUp, apart * factor);
    engine_.Pass(0);
}

void Player::Wheel(const Component& control, float notches) {
    Wheel(Reach(control), notches);
}

void Player::Wheel(Vector2 pixel, float notches) {
    Send(InputEvent::Kind::Wheel, pixel, notches);
}

void Player::Type(std::string_view text) {
    // An event has a place, so text goes out with the pointer where it already is.
    Send(InputEvent::Kind::Text, TheInput().Pointer(), 0, text);
}

void Player::Compose(std::string_view text) {
    Send(InputEvent::Kind::Composing, TheInput().Pointer(), 0, text);
}

void Player::PressKey(std::string_view name) {
    Send(InputEvent::Kind::KeyDown, TheInput().Pointer(), 0, name);
}

}  // namespace Vellmoor::engine
