/*
 * Starts the program with one of two procedures. A setting decides whether the title animation
 * runs first; when its panel has opened and closed again, that procedure changes to the loading
 * one.
 */
#include "app/flow/start/game_start_state.h"

#include "app/flow/start/game_start_loading_procedure.h"
#include "game/config/game_setting.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void GameStartState::OnEnterStatus() {
    // Both are set up whichever starts, since the animation ends by changing to the loading
    // procedure.
    InitProcedures<GameStartAnimationProcedure, GameStartLoadingProcedure>();
    if (GameSetting::Setting().PLAY_START_ANIMATION_COUNSEL)
        StartProcedure<GameStartAnimationProcedure>();
    else
        StartProcedure<GameStartLoadingProcedure>();
}

engine::Routine GameStartAnimationProcedure::ShowTitle() {
    auto& windows = ZRUIManager::Instance();
    engine::Completion shown, gone;
    auto& title = windows.OpenUI("UIStartAnimationPanel", shown);
    co_await shown;
    windows.CloseUI(&title, true, gone);
    co_await gone;
    ChangeProcedure<GameStartLoadingProcedure>();
}

}  // namespace Vellmoor
