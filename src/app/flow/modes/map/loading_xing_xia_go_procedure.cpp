/*
 * Loads the map's scene, sets up the period that begins there and creates two windows, which
 * XingXiaGoState opens later. What is set up depends on the last state, on the test flags and on
 * s_ContinueXingXiaTag, which GoHomeOrOn sets before it asks for this load.
 */
#include "app/flow/modes/map/loading_xing_xia_go_procedure.h"

#include "adventure/map/days_on_the_map.h"
#include "base/process_wide.h"
#include "game/records/runtime_data.h"
#include "game/settings/common_setting.h"
#include "role/members.h"
#include "round/new_game.h"
#include "round/settlement/settlement.h"
#include "round/system_refresh.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/xing_xia/bars/ui_xing_xia_go_menu_bar_panel.h"
#include "ui/screens/xing_xia/events/ui_xing_xia_go_over_feedback_view.h"

namespace Vellmoor {

namespace {

struct NextPeriod {
    bool beginsOnTheMap = false;
};

}  // namespace

bool& LoadingXingXiaGoProcedure::s_ContinueXingXiaTag() {
    return ProcessWide<NextPeriod>().beginsOnTheMap;
}

engine::Routine LoadingXingXiaGoProcedure::Load() {
    constexpr float pause = 0.1f;
    OpenLoadingPanel();
    co_await engine::RealSeconds(pause);
    co_await GameLoadingState::LoadGameScene(GameScene::XingXiaScene);
    co_await engine::RealSeconds(pause);
    if (!CommonSetting::GM_STORY_STEST_MODE) PrepareMap();
    SystemRefresh();

    ShowProgress(0.9f, "正在打开界面...");
    ZRUIManager::Instance().CreateUI<UIXingXiaGoMenuBarPanel>();
    ZRUIManager::Instance().CreateUI<UIXingXiaGoOverFeedbackView>();
    ShowProgress(1, "正在打开界面...");
}

// A game that was saved on the map still has all of it.
void LoadingXingXiaGoProcedure::PrepareMap() {
    bool isTest = CommonSetting::GM_STORY_GTEST_MODE;
    switch (RuntimeData::Instance()->LastRunGameState()) {
        case GameStatus::IndependentScene:
            CheackWaitRemoveRole();
            // Leaves before ConfigXingXiaRoundLogic: after a scene, just the interactions are set
            // up, in a test too.
            return ConfigXXMapInteraction();
        case GameStatus::None:
            if (isTest) return;
            ConfigNewGameData();
            break;
        case GameStatus::GuanLi:
            if (isTest) return;
            CheackWaitRemoveRole();
            break;
        default:
            // With XingXia as the last state, a false tag means that the map is kept as it is, and
            // a true one that a new period is set up. The exchange uses the tag up, so that a
            // later load doesn't begin a period again. In a test it stays untouched, since isTest
            // is asked first.
            if (isTest || !std::exchange(s_ContinueXingXiaTag(), false)) return;
    }
    ConfigXXMapInteraction();
    ConfigXingXiaRoundLogic();
}

void LoadingXingXiaGoProcedure::ConfigXXMapInteraction() {
    ShowProgress(0.1f, "正在配置剧本事件...");
    MapDays::SetOut();
}

}  // namespace Vellmoor
