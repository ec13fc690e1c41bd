/*
 * Starts the music and the background of the main menu, then picks the first procedure by the mark
 * of a lost game. Without the mark he begins at the login, with it directly in the menu.
 */
#include "app/flow/menu/game_main_state.h"

#include "app/flow/login/game_main_user_login_procedure.h"
#include "app/flow/menu/game_main_procedure.h"
#include "app/flow/menu/game_main_select_new_game_procedure.h"
#include "game/audio/audio_play_manager.h"
#include "game/game_over_mark.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/start/ui_main_background_panel.h"

namespace Vellmoor {

void GameMainState::OnEnterStatus() {
    AudioPlayManager::Instance().PlayBGM(AudioBGM::MAIN_STATE_BGM, true);
    InitProcedures<GameMainUserLoginProcedure, GameMainProcedure, GameMainSelectNewGameProcedure>();
    ZRUIManager::Instance().OpenUI<UIMainBackgroundPanel>();

    if (!isGameOver()) return StartProcedure<GameMainUserLoginProcedure>();
    // Left set, the mark would let the next entry skip the login as well.
    SetGameOverTag(false, "", "");
    StartProcedure<GameMainProcedure>();
}

}  // namespace Vellmoor
