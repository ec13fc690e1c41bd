// Leads into battles and back out of them.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class BattleSystem : public ZRGameSystem {};

}  // namespace Vellmoor
