#include "story/game_avg_system.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/not_built.h"
#include "role/records/role_sp.h"
#include "script/game_script_system.h"

namespace Vellmoor {

void GameAVGSystem::RunAVGStory(std::string_view key, const Shared<RoleSP>& /*role*/) {
    NotBuilt("GameAVGSystem.RunAVGStory", {key});
}

void GameAVGSystem::RunInteractionMenuAVG(std::string_view roleKey, std::string_view title,
                                          std::string_view menuScripts, int level) {
    NotBuilt("GameAVGSystem.RunInteractionMenuAVG", {roleKey, title, menuScripts, level});
}

void GameAVGSystem::RunNormalStory(std::string_view key, const Shared<RoleSP>& /*role*/) {
    NotBuilt("GameAVGSystem.RunNormalStory", {key});
}

void GameAVGSystem::OverAVG() {
    NotBuilt("GameAVGSystem.OverAVG");
}

void GameAVGSystem::ReturnMenu() {
    NotBuilt("GameAVGSystem.ReturnMenu");
}

void GameAVGSystem::ExecuteAVGFeedback(bool disPly) {
    NotBuilt("GameAVGSystem.ExecuteAVGFeedback", {disPly});
}

void GameAVGSystem::AVGEveryInteractionMark(int32_t count) {
    NotBuilt("GameAVGSystem.AVGEveryInteractionMark", {count});
}

int32_t GameAVGSystem::AVGLv() const {
    NotBuilt("GameAVGSystem.AVGLv");
    return 1;
}

void GameAVGSystem::SetNextStoryKey(std::string_view key) {
    NotBuilt("GameAVGSystem.NextStoryKey", {key});
}

void GameAVGSystem::SetExecuteNext() {
    System<GameScriptSystem>().SetExecuteNextGameScript(true);
    NotBuilt("GameAVGSystem.ExecuteNext");
}

void GameAVGSystem::SetClickInteractive(bool waits) {
    NotBuilt("GameAVGSystem.ClickInteractive", {waits});
}

std::string GameAVGSystem::PortraitFor(std::string_view key) {
    NotBuilt("GameAVGSystem.GetLiHuiRecord", {key});
    return "black";
}

}  // namespace Vellmoor
