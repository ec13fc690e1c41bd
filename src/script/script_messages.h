// What the memory of the game's scripts tells the rest of the game.
#pragma once

#include "app/core/events/messages.h"

namespace Vellmoor {

// A feature of the game is open to the player from now on, or no longer.
struct SystemFlagChange {};

}  // namespace Vellmoor
