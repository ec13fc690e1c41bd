/*
 * Runs five refreshes one after another, those of places first and the sect's LiuPai last; nothing
 * is handed from one to the next, so what they share lies in the systems.
 */
#include "round/system_refresh.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "places/game_territory_system.h"
#include "role/xiake_system.h"
#include "script/effects/global_triggers.h"
#include "sect/learning/schools.h"

namespace Vellmoor {

void SystemRefresh() {
    System<GameTerritorySystem>().RefreshAllLocationTriggers();
    AllTriggers().RefreshAllLocationBuildTriggersMachine();
    AllTriggers().RefreshAllHallvarStateTriggersMachine();
    System<XiaKeSystem>().RefreshAllXiaKeMemberTriggerMachine();
    CheackAndGenHallvarLiuPai();
}

}  // namespace Vellmoor
