/*
 * Prepares the data for a stay at home by the state that the game last ran in, then shows the
 * hall. The data comes first, then the end of a test, then SystemRefresh, and the windows are made
 * after that, so that they meet data which is ready.
 */
#include "app/flow/modes/home/loading_guan_li_procedure.h"

#include "adventure/stories/story_calendar.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/records/game_runtime_data.h"
#include "game/records/runtime_data.h"
#include "game/settings/common_setting.h"
#include "round/new_game.h"
#include "round/settlement/settlement.h"
#include "round/system_refresh.h"
#include "ui/framework/manager/windows_ahead.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_menu_bar_panel.h"

namespace Vellmoor {

std::vector<std::string> LoadingGuanLiProcedure::WindowsMadeAhead() {
    return {"UIGuanLiHallvarTopBarPanel",   "UIGamLiHallvarPanel",
            "UIGuanLiXiaKesPanel",          "UIRoleDetailPanel",
            "UISelectRoleToDoPopUpWin",     "UITerritoryBuildBackgroundPanel",
            "UITerritoryBuildToolBarPanel", "UITerritoryBuildInteractionPanel",
            "UITransactionPopUpWin",        "UIAVGPanel"};
}

engine::Routine LoadingGuanLiProcedure::Load() {
    OpenLoadingPanel();
    ShowProgress(0.7f, "正在加载...");
    GameStatus lastRun = RuntimeData::Instance()->LastRunGameState();
    bool isGroupTest = CommonSetting::GM_STORY_GTEST_MODE,
         isAnyTest = isGroupTest || CommonSetting::GM_STORY_STEST_MODE;
    // The group test alone skips the set-up of a new game; the other test flag doesn't. A return
    // from XingXia is passed over with either flag, one from IndependentScene with neither.
    if (lastRun == GameStatus::None && !isGroupTest) {
        ConfigNewGameData();
        ConfigGuanLi();
    } else if (lastRun == GameStatus::IndependentScene || (lastRun == GameStatus::XingXia && !isAnyTest)) {
        ConfigGuanLi();
        // True after XingXia, false after IndependentScene. When the last state was GuanLi, no
        // branch runs and the mark keeps its value.
        GameRuntimeData::Instance()->SetIsJustHome(lastRun == GameStatus::XingXia);
    }
    CommonSetting::PLAYS_STORY_ADVENTURE = false;
    if (isAnyTest) {
        System<XingXiaSystem>().ClearCurrentStoryLine();
        StoryCalendar::Clear();
        // Both flags hold for one run: the next load is treated as an ordinary one.
        CommonSetting::GM_STORY_GTEST_MODE = CommonSetting::GM_STORY_STEST_MODE = false;
    }
    SystemRefresh();

    ShowProgress(0.9f, "正在打开界面...");
    co_await MakeAhead(WindowsMadeAhead());
    ZRUIManager::Instance().OpenUI<UIGuanLiHallvarMenuBarPanel>().ShowHallvarView(true);
    co_await GameLoadingState::LoadGameScene(GameScene::GameRunScene);
    ShowProgress(1, "正在打开界面...");
}

}  // namespace Vellmoor
