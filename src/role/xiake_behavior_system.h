// What roles do of their own accord while the days pass.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class XiaKeBehaviorSystem : public ZRGameSystem {};

}  // namespace Vellmoor
