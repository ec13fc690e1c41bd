#include "app/flow/menu/game_main_procedure.h"

#include "app/flow/menu/game_main_select_new_game_procedure.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/start/new_game_messages.h"
#include "ui/screens/start/ui_main_menu_panel.h"
#include "ui/screens/system/ui_system_save_or_load_win.h"

namespace Vellmoor {

void GameMainProcedure::OnEnter() {
    enterNewGame = false;
    ZRUIManager::Instance().OpenUI<UIMainMenuPanel>();
    Listen<EnterNewGame>(visit_.Life(), [this](auto&) { OnEnterNewGame(); });
    Listen<EnterContinueGame>(visit_.Life(), [this](auto&) { OnEnterContinueGame(); });
}

void GameMainProcedure::OnEnterNewGame() {
    if (std::exchange(enterNewGame, true)) return;
    ZRUIManager::Instance().CloseUI<UIMainMenuPanel>();
    ChangeProcedure<GameMainSelectNewGameProcedure>();
}

void GameMainProcedure::OnEnterContinueGame() {
    if (enterNewGame) return;
    ZRUIManager::Instance().OpenUI<UISystemSaveOrLoadWin>().DisplyLoadView();
}

}  // namespace Vellmoor
