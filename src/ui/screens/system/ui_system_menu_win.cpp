/*
 * Runs the pause menu: each button opens another window, starts a routine on the saves or closes
 * the menu. Saving and loading by slot are left to UISystemSaveOrLoadWin, which is opened in the
 * view that fits the button. The backup and the way to the main menu run as routines of their own,
 * behind the cover from saving.h.
 */
#include "ui/screens/system/ui_system_menu_win.h"

#include "app/loading/game_loading_state.h"
#include "game/audio/audio_play_manager.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "online/servers/player_server.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ask_player.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/system/saving.h"
#include "ui/screens/system/ui_system_save_or_load_win.h"

namespace Vellmoor {

namespace {

engine::Routine BackUp() {
    auto choice = co_await AskPlayer("此操作将会覆盖云端备份的存档，是否确定覆盖？", {"确认", "取消"});
    // Anything but the first answer, and no answer too, leaves the copy on the server as it is.
    if (choice != 0) co_return;
    int result = co_await UnderCover([](auto done) { VellmoorGameSaveMgr::Instance().BackUpGameSave(done); });
    Uncover();
    if (result == 0) {
        GameDebug::Log("云存档备份成功！");
        UIUtility::DisplyPopUpText("云存档备份成功！");
    } else {
        GameDebug::LogError("云存档备份失败！");
        UIUtility::DisplyPopUpText("<color=red>云存档备份失败！</color>");
    }
}

}  // namespace

void UISystemMenuWin::OnOpen() {
    // Set before AdjustMusic is hooked up below, so that showing the volume doesn't also set it.
    musicAdjust->SetValue(AudioPlayManager::Instance().GetVolume());
    // Switched on again at each opening, as saveBtn may still be off from the last one. Whoever
    // forbids saving must therefore do so after the menu has opened.
    for (const auto& button : {saveBtn, loadBtn, returnBtn}) button->SetInteractable(true);
    backupBtn->GetNode().SetActive(!PlayerServer::IsAlone());  // his server keeps its copy on the same disk
    WhileInUse(saveBtn->clicked, &UISystemMenuWin::SaveViewClick);
    WhileInUse(loadBtn->clicked, &UISystemMenuWin::LoadViewClick);
    WhileInUse(mainMenuBtn->clicked, &UISystemMenuWin::MainMenuClick);
    WhileInUse(returnBtn->clicked, &UISystemMenuWin::ReturnClick);
    WhileInUse(backupBtn->clicked, &UISystemMenuWin::BackUpClick);
    WhileInUse(musicAdjust->changed, &UISystemMenuWin::AdjustMusic);
}

void UISystemMenuWin::SaveViewClick() {
    ZRUIManager::Instance().OpenUI<UISystemSaveOrLoadWin>().DisplySaveView();
}

void UISystemMenuWin::LoadViewClick() {
    ZRUIManager::Instance().OpenUI<UISystemSaveOrLoadWin>().DisplyLoadView();
}

// As when he closes the game: he goes on from here.
void UISystemMenuWin::MainMenuClick() {
    // The main menu is loaded only from the callback of a successful save. If the save fails, the
    // player gets the pop-up and stays in his game.
    engine::StartRoutine(SaveInto(VellmoorGameSaveMgr::automaticSlot,
                                  [] { GameLoadingState::LoadGameStatus(GameStatus::Main, false); }));
}

void UISystemMenuWin::ReturnClick() {
    // Has to run before Close, since OnClose drops the callback.
    if (returnCallback_) engine::Guarded("leaving the system menu", returnCallback_);
    Close();
}

void UISystemMenuWin::BackUpClick() {
    engine::StartRoutine(BackUp());
}

void UISystemMenuWin::AdjustMusic(float volume) {
    AudioPlayManager::Instance().SetVolume(volume);
}

}  // namespace Vellmoor
