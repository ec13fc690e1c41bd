/*
 * Looks the hero up in the current run at each call.
 */
#include "game/leader.h"

#include "game/records/game_runtime_data.h"

namespace Vellmoor {

Shared<RoleSP> Leader() {
    return GameRuntimeData::Instance()->UserRole();
}

}  // namespace Vellmoor
