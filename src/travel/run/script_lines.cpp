/*
 * Sets the traveller as the script's main role, executes the line and hands back its effect as
 * text.
 */
#include "travel/run/script_lines.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "script/game_script_excute_content.h"
#include "script/game_script_system.h"
#include "travel/traveller.h"

namespace Vellmoor {

std::optional<std::string> RunLineForTraveller(const std::string& line, GameScriptExcuteMode mode) {
    auto& scripts = System<GameScriptSystem>();
    auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
    content.MainRole = TravelRole();
    if (!scripts.ExcuteGameScript(content, mode)) return std::nullopt;
    auto result = scripts.CurrentExcuteResult();
    // A line that worked without a result gives an empty text; nullopt means failure, which Trade
    // has to tell apart.
    return result ? result->GetEffectDesc() : "";
}

}  // namespace Vellmoor
