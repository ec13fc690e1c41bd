/*
 * Loads the game scene, plans the stories ahead unless the story test mode is on, and refreshes
 * the systems last, so that the refresh comes after the planning.
 */
#include "app/flow/modes/stories/loading_xing_xia_procedure.h"

#include "adventure/cards/month_of_stories.h"
#include "game/settings/common_setting.h"
#include "role/members.h"
#include "round/system_refresh.h"

namespace Vellmoor {

engine::Routine LoadingXingXiaProcedure::Load() {
    OpenLoadingPanel();
    // Everything below waits until the scene is loaded.
    co_await GameLoadingState::LoadGameScene(GameScene::GameRunScene);
    ShowProgress(0.1f, "正在配置剧本事件...");
    if (!CommonSetting::GM_STORY_STEST_MODE) {
        CheackWaitRemoveRole();
        PlanStoriesAhead();
    }
    SystemRefresh();
    ShowProgress(1, "正在打开界面...");
}

}  // namespace Vellmoor
