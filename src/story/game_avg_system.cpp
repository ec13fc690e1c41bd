#include "story/game_avg_system.h"

#include "base/not_built.h"

namespace Vellmoor {

void GameAVGSystem::RunAVGStory(std::string_view key, const Shared<RoleSP>& /*role*/) {
    NotBuilt("GameAVGSystem.RunAVGStory", {key});
}

void GameAVGSystem::RunInteractionMenuAVG(std::string_view roleKey, std::string_view title,
                                          std::string_view menuScripts, int level) {
    NotBuilt("GameAVGSystem.RunInteractionMenuAVG", {roleKey, title, menuScripts, level});
}

}  // namespace Vellmoor
