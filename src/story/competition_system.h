// Contests of skill within a story.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class CompetitionSystem : public ZRGameSystem {};

}  // namespace Vellmoor
