/*
 * Opens the main menu and waits there for one of two messages. A new game closes the menu and
 * changes to the procedure that sets one up, while a continued game lays the window of saves over
 * it. The handlers and OnUpdate share the flag enterNewGame: once it is set, neither a message nor
 * a new shape of the window starts anything more.
 */
#include "app/flow/menu/game_main_procedure.h"

#include "app/flow/menu/game_main_select_new_game_procedure.h"
#include "app/loading/game_loading_state.h"
#include "engine/platform/settings.h"
#include "engine/widgets/canvas.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/start/new_game_messages.h"
#include "ui/screens/start/ui_main_menu_panel.h"
#include "ui/screens/system/ui_system_save_or_load_win.h"

namespace Vellmoor {

namespace {

// Else he would only see that all his games are gone.
void TellOfBrokenSaves() {
    auto file = engine::TakeBrokenSettingsFile();
    if (file.empty()) return;
    UIUtility::OpenSystemPopUpPanelTips("存档文件已经损坏，游戏只能从头开始。\n损坏的文件保留在：\n" + file);
}

}  // namespace

void GameMainProcedure::OnEnter() {
    // The flag may still be set from an earlier visit: stepping back out of a new game's first
    // window leads here again.
    enterNewGame = false;
    ZRUIManager::Instance().OpenUI<UIMainMenuPanel>();
    TellOfBrokenSaves();
    Listen<EnterNewGame>(visit_.Life(), [this](auto&) { OnEnterNewGame(); });
    Listen<EnterContinueGame>(visit_.Life(), [this](auto&) { OnEnterContinueGame(); });
}

// Whoever pulls the window wide, or upright again, gets the menu that is made for it.
void GameMainProcedure::OnUpdate() {
    if (enterNewGame || engine::Canvas::HasShapeOfScreen()) return;
    // Set before the load, or the next update would ask for it again.
    enterNewGame = true;
    GameLoadingState::LoadGameStatus(GameStatus::Main, false);
}

void GameMainProcedure::OnEnterNewGame() {
    if (std::exchange(enterNewGame, true)) return;
    ZRUIManager::Instance().CloseUI<UIMainMenuPanel>();
    ChangeProcedure<GameMainSelectNewGameProcedure>();
}

void GameMainProcedure::OnEnterContinueGame() {
    // Tests the flag without setting it, so he can still choose a new game after a look at his
    // saves.
    if (enterNewGame) return;
    ZRUIManager::Instance().OpenUI<UISystemSaveOrLoadWin>().DisplyLoadView();
}

}  // namespace Vellmoor
