// Plays by the same events that a finger and a keyboard make, a frame for each. Tests and the driver use it.
#pragma once

#include "engine/engine.h"
#include "engine/scene/component.h"
#include "engine/stage/touch_area.h"

namespace Vellmoor::engine {

class Player {
  public:
    explicit Player(Engine& engine) : engine_(engine) {}

    // Touches the middle of that control, after scrolling a list until it can be seen. Raises an error that
    // names what lies in front of it.
    void Click(const Component& control);
    // The same to something in the world.
    void Touch(const TouchArea& area);
    // Pulls it by so many scene units (y upwards), in several small steps.
    void Drag(const Component& control, Vector2 way, float seconds = 0.2f);
    void Wheel(const Component& control, float notches);
    void Type(std::string_view text);
    void Compose(std::string_view text);   // as an input method does, before it types
    void PressKey(std::string_view name);  // "Return", "Backspace"

    // Two fingers about this pixel, which spread until everything is so many times as large.
    void Spread(Vector2 middle, float factor, float seconds = 0.2f);
    void Drag(Vector2 from, Vector2 to, float seconds = 0.2f);
    void Wheel(Vector2 pixel, float notches);

    void PointTo(Vector2 pixel);
    void Press(Vector2 pixel);
    void Release(Vector2 pixel);

    // The pixel in the middle of what can be seen of it, where a player would touch it.
    static Vector2 MiddleOf(const Component& control);
    // Empty when a touch there reaches the control; else what is in the way, as "Menu/sheet/veil".
    static std::string WhatCovers(const Component& control);

  private:
    void Send(InputEvent::Kind kind, Vector2 pixel, float amount = 0, std::string_view text = {});
    Vector2 Reach(const Component& control);
    void ScrollIntoView(const Component& control);

    Engine& engine_;
};

// The names from the canvas down to the node.
std::string PathOf(const Node& node);

}  // namespace Vellmoor::engine
