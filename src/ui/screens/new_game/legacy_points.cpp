/*
 * Adds the current scenario's own points to the lineage score that the save manager holds under
 * that scenario's screen key.
 */
#include "ui/screens/new_game/legacy_points.h"

#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/saves/vellmoor_game_save_mgr.h"

namespace Vellmoor {

int LineagePoints() {
    const auto& scenario = CurrentScenario();
    return scenario.screenPoints + VellmoorGameSaveMgr::Instance().GetStoryLineageScore(scenario.screenKey);
}

}  // namespace Vellmoor
