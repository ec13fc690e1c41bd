// Contests by dice, which any part of the game can call for.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class ComCompetitionSystem : public ZRGameSystem {};

}  // namespace Vellmoor
