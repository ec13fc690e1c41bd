#include "story/game_avg_system.h"

#include "base/not_built.h"

namespace Vellmoor {

void GameAVGSystem::RunAVGStory(std::string_view key, const Shared<RoleSP>& /*role*/) {
    NotBuilt("GameAVGSystem.RunAVGStory", {key});
}

}  // namespace Vellmoor
