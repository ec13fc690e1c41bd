// Something that moves over the land by itself, again and again: a boat on the river, birds, smoke over a
// roof.
#pragma once

#include "engine/stage/sprite_view.h"

namespace Vellmoor {

class MovingThing final : public engine::Component {
  public:
    COMPONENT_FIELDS(MovingThing);

  protected:
    void OnFrame() override;

  private:
    FIELD(std::vector<engine::Vector3>, way);  // it comes and goes softly at both ends
    FIELD(float, seconds, 60.f);
    FIELD(float, begins);  // how much of its way lies behind it when it is first seen: 0 to 1
    FIELD(float, from, 1.f);
    FIELD(float, to, 1.f);  // how large it is at both ends: what is nearer is larger, and smoke spreads

    float passed_ = 0;
};

}  // namespace Vellmoor
