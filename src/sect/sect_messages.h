// What the sect tells the rest of the game.
#pragma once

#include "app/core/events/messages.h"

namespace Vellmoor {

// The player is back from an adventure, and wants to see how the sect has fared.
struct AutoDisplyHallvarStateWin {};

struct HallvarMoneyChange {};
struct HallvarShengWangChange {};
struct HallvarWenDingChange {};
struct LocationInteracionCountChange {};

}  // namespace Vellmoor
