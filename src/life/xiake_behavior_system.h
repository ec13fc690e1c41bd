// Lets heroes act on their own: each day everybody does something that fits him, and reports it.
#pragma once

#include <functional>

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class XiaKeBehaviorSystem : public ZRGameSystem {};

// Everybody's day. It takes a few frames; calls back once it is over, whatever came of it.
void RunBehaviorLogin(std::function<void()> callback);
bool BehaviorLoginRunning();

}  // namespace Vellmoor
