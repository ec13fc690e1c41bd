#include "story/auto_save.h"

#include "game/config/game_setting.h"
#include "game/game_over_mark.h"
#include "story/story_requests.h"

namespace Vellmoor {

void AutoSave() {
    if (GameSetting::Setting().GAME_AUTO_SAVE && !isGameOver()) Ask(SaveGame());
}

}  // namespace Vellmoor
