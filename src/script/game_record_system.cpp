/*
 * Passes the key and the wanted state of a switch to NotBuilt.
 */
#include "script/game_record_system.h"

#include "base/not_built.h"

namespace Vellmoor {

void GameRecordSystem::SetSystemFlag(std::string_view key, bool active) {
    NotBuilt("GameRecordSystem.SetSystemFlag", {key, active});
}

}  // namespace Vellmoor
