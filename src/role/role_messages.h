// What the people of the game tell the rest of it.
#pragma once

#include "app/core/events/messages.h"

namespace Vellmoor {

// Somebody has joined the sect, or left it.
struct HallvarXiaKeChange {};

}  // namespace Vellmoor
