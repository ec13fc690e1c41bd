#include "story/auto_save.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/game_setting.h"
#include "game/game_over_mark.h"
#include "places/game_territory_system.h"
#include "story/story_requests.h"

namespace Vellmoor {

void AutoSave() {
    System<GameTerritorySystem>().CanSaveInteraciton = false;  // what was spent until now lies in this one
    if (GameSetting::Setting().GAME_AUTO_SAVE && !isGameOver()) Ask(SaveGame());
}

}  // namespace Vellmoor
