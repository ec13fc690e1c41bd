// What the world tells the rest of the game.
#pragma once

#include "app/core/events/messages.h"

namespace Vellmoor {

enum class WorldTime { Day, Month, Year };

struct GameWorldTimeChange {
    WorldTime unit;
    int count;
};

}  // namespace Vellmoor
