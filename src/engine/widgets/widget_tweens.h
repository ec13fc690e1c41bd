// Widgets that move, grow, fade, fill and write themselves. All about tweens is told in loop/tween.h.
//     FadeTo(*panel, 1, 0.3f).OnComplete([] { ... });
#pragma once

#include "engine/loop/tween.h"

namespace Vellmoor::engine {

class Group;
class Image;
class Label;
class Rect;
class Slider;

// To that distance from the place that its anchors give it.
Tween MoveTo(Rect& rect, Vector2 position, float seconds);
Tween ResizeTo(Rect& rect, Vector2 size, float seconds);

Tween FadeTo(Group& group, float alpha, float seconds);
Tween FadeTo(Image& image, float alpha, float seconds);
Tween FadeTo(Label& label, float alpha, float seconds);

Tween FillTo(Image& image, float part, float seconds);
Tween SlideTo(Slider& slider, float value, float seconds);

// Shows the text character by character at an even speed, whatever tags are in it.
Tween TypeOut(Label& label, std::string_view text, float seconds);

}  // namespace Vellmoor::engine
