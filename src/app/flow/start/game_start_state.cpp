#include "app/flow/start/game_start_state.h"

#include "app/flow/start/game_start_loading_procedure.h"
#include "game/config/game_setting.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void GameStartState::OnEnterStatus() {
    ZRBaseApplicationStatus::OnEnterStatus();
    InitProcedures<GameStartAnimationProcedure, GameStartLoadingProcedure>();
    if (GameSetting::Setting().PLAY_START_ANIMATION_COUNSEL)
        StartProcedure<GameStartAnimationProcedure>();
    else
        StartProcedure<GameStartLoadingProcedure>();
}

void GameStartAnimationProcedure::OnEnter() {
    ZRUIManager::Instance().OpenUI("UIStartAnimationPanel", [this](ZRUIBase& ui) {
        ZRUIManager::Instance().CloseUI(&ui, true,
                                        [this](ZRUIBase&) { ChangeProcedure<GameStartLoadingProcedure>(); });
    });
}

}  // namespace Vellmoor
