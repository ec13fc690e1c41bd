// Somebody or something that stands in the world and is made of several views, on its node or below. They are
// drawn together, as deep as the place where it stands, so that no arm reaches behind the neighbour; and they
// are tinted and lit as one.
#pragma once

#include "engine/loop/tween.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {

class Figure final : public Component {
  public:
    COMPONENT_FIELDS(Figure);
    Figure();

    // The one that this node belongs to, or null.
    static const Figure* Of(const Node& node);

    uint64_t Number() const { return number_; }  // in the order in which they were made
    int Order() const { return order_; }         // among all that is seen in the world
    void SetOrder(int order);
    const Color& Tint() const { return tint_; }
    void SetTint(const Color& tint);
    // Covers it with a colour, as far as the alpha says.
    const Color& Light() const { return light_; }
    void SetLight(const Color& light);

    // Somebody was hit: it lights up at once and loses the light again.
    Tween Flash(const Color& light = {1, 1, 1, 0.85f}, float seconds = 0.25f);
    // Lights up and darkens again and again, each time within so many seconds, until Flash() or SetLight().
    void Glow(const Color& light = {1, 0.8f, 0.35f, 0.55f}, float seconds = 1);

  private:
    void Shine(const Color& light);

    FIELD_AS("order", int32_t, order_);
    FIELD_AS("tint", Color, tint_);
    Color light_{1, 1, 1, 0};
    Tween shining_;
    const uint64_t number_;
};

}  // namespace Vellmoor::engine
