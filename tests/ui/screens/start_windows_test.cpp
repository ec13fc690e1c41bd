/*
 * Opens the windows of the start and of the system one after another and takes pictures of them;
 * the pictures are not compared with anything here. One test does it all, and its order matters:
 * the game saved from UISystemMenuWin is there when the load view and the second main menu are
 * pictured. Errors are gathered until the end, so one of them doesn't keep the later windows from
 * being pictured.
 */
#include "ui/screens/played_screens.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "ui/screens/system/ui_system_save_or_load_win.h"

namespace Vellmoor {
namespace {

class StartWindows : public PlayedScreens {};

TEST_F(StartWindows, LookAtAll) {
    Manager().OpenUI("UIMainBackgroundPanel");
    Manager().OpenUI("UIMainMenuPanel");
    Pass(2); TakePicture("menu");
    Manager().CloseUI("UIMainMenuPanel", false);
    for (auto name : {"UINewGameLevelSelectPanel", "UINewGameInfoSettingPanel", "UINewGameStorySelectPanel", "UINewGameYSSelectPanel"}) {
        Manager().OpenUI(name); Pass(3); TakePicture(name);
        // name is a plain char pointer, so the std::string makes this compare the text and not the
        // addresses.
        if (name == std::string("UINewGameLevelSelectPanel")) { Press(name, "nextSelectBtn"); Pass(1); TakePicture("level1"); Press(name, "nextSelectBtn"); Pass(1); TakePicture("level2");}
        Manager().CloseUI(name, false);
    }
    for (auto name : {"UISystemMenuWin", "UISystemSaveOrLoadWin", "UIGameOverPanel", "UIStartAnimationPanel", "UIStartLoadingPanel"}) {
        auto& ui = Manager().OpenUI(name); Pass(3); 
        if (name == std::string("UIGameOverPanel")) ui.Refresh({std::string(), std::string()});
        if (name == std::string("UISystemMenuWin")) {TakePicture(name); Press(name, "saveBtn"); Pass(1); TakePicture("save"); Press("UISystemSaveOrLoadWin", "SaveBtn"); PassUntil([&]{return VellmoorGameSaveMgr::Instance().HasGameSaveSummary();}); Pass(1); TakePicture("saved");
 auto& w = dynamic_cast<UISystemSaveOrLoadWin&>(*Manager().GetUI("UISystemSaveOrLoadWin")); w.DisplyLoadView(); Pass(1); TakePicture("load"); Manager().CloseAllUI(false);
 Manager().OpenUI("UIMainBackgroundPanel");
    // CloseAllUI has already closed this window, so continue skips the picture and the CloseUI
    // below.
    Manager().OpenUI("UIMainMenuPanel"); Pass(2); TakePicture("menu2"); Press("UIMainMenuPanel", "newGameButton"); Pass(1); TakePicture("ask"); Manager().CloseAllUI(false); continue;}
        TakePicture(name);
        if (name == std::string("UIGameOverPanel")) { Press(name, "enternLineageBtn"); Pass(1); TakePicture("lineage");}
        Manager().CloseUI(name, false);
    }
    for (auto& e : Errors()) ADD_FAILURE() << e;
}

}  // namespace
}  // namespace Vellmoor
