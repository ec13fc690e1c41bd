// Chivalrous adventures on the map, where things happen while time runs.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class XingXiaGoSystem : public ZRGameSystem {};

}  // namespace Vellmoor
