// Where a road of the map leads over water: whoever comes that way sits in a boat meanwhile.
#pragma once

#include <cmath>

#include "engine/scene/node.h"

namespace Vellmoor {

class Ferry final : public engine::Component {
  public:
    COMPONENT_FIELDS(Ferry);

    bool Carries(engine::Vector3 place) const {
        auto away = place - GetNode().Position();
        return std::abs(away.x) < water.x / 2 && std::abs(away.y) < water.y / 2;
    }

  private:
    FIELD(engine::Vector2, water);  // from bank to bank, in units of the world
};

}  // namespace Vellmoor
