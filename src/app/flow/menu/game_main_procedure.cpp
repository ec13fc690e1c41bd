#include "app/flow/menu/game_main_procedure.h"

#include "app/core/events/game_global_msg.h"
#include "app/core/events/zr_global_event.h"
#include "app/flow/menu/game_main_select_new_game_procedure.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/system/ui_system_save_or_load_win.h"

namespace Vellmoor {

void GameMainProcedure::OnEnter() {
    enterNewGame = false;
    ZRUIManager::Instance().OpenUI("UIMainMenuPanel");
    ZRGlobalEvent::AddEvent(GameGlobalMsg::OnEnterNewGame,
                            {visit_.Life(), [this](const Values&) { OnEnterNewGame(); }});
    ZRGlobalEvent::AddEvent(GameGlobalMsg::OnEnterContinueGame,
                            {visit_.Life(), [this](const Values&) { OnEnterContinueGame(); }});
}

void GameMainProcedure::OnEnterNewGame() {
    if (std::exchange(enterNewGame, true)) return;
    ZRUIManager::Instance().CloseUI("UIMainMenuPanel");
    ChangeProcedure<GameMainSelectNewGameProcedure>();
}

void GameMainProcedure::OnEnterContinueGame() {
    if (enterNewGame) return;
    ZRUIManager::Instance().OpenUI<UISystemSaveOrLoadWin>().DisplyLoadView();
}

}  // namespace Vellmoor
