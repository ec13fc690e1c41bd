/*
 * Finds the role that a line aims at, with MainRole as the fallback, which may itself be empty.
 */
#include "script/game_script_excute_content.h"

#include "script/game_script.h"
#include "script/script_names.h"

namespace Vellmoor {

Shared<RoleSP> GameScriptExcuteContent::GetMainRole(bool npcFirst) const {
    auto role = GetScriptTargetValueRole(gameScript->TargetValueKey, npcFirst, MainRole);
    return role ? role : MainRole;
}

}  // namespace Vellmoor
