// Chivalrous adventures that are told as stories, one card after the other.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class XingXiaSystem : public ZRGameSystem {};

}  // namespace Vellmoor
