// The scene to which a line belongs. Where neither a scene nor somebody's menu is open the line fails: it
// would speak to nobody, or reach the next one.
#pragma once

#include "app/core/systems/zr_game_system_manager.h"
#include "script/script_call.h"
#include "story/game_avg_system.h"

namespace Vellmoor {

inline GameAVGSystem& Scene() {
    auto& scene = System<GameAVGSystem>();
    if (!scene.IsOpen()) FailLine("这里没有在演的戏");
    return scene;
}

}  // namespace Vellmoor
