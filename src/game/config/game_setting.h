// Switches that a build of the game comes with. They lie in content/GameSetting.xml.
#pragma once

#include "game/config/settings_record.h"

namespace Vellmoor {

struct GameSetting : SettingsRecord {
    FIELD(bool, GAME_AUTO_SAVE, true);
    FIELD(bool, REGISTER_ACCOUNT, true);
    FIELD(bool, DISPLY_GOD_ROLE, true);                // gods stand in the lists of heroes
    FIELD(bool, EXCUTE_SCRIPT_TRY_CATH_ENABLE, true);  // an error in a line of script only fails that line
    FIELD(bool, IS_SILENCE, true);
    FIELD(bool, PLAY_START_ANIMATION_COUNSEL, true);

    // Loaded at the first question. Without such a file all switches are on.
    static GameSetting& Setting();
};

}  // namespace Vellmoor
