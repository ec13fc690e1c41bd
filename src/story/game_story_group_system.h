// Stories that belong together, and which of them can follow which.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class GameStoryGroupSystem : public ZRGameSystem {};

}  // namespace Vellmoor
