/*
 * Loads the one scene that the run's CurrentIndependentScene names. A run just begun is set up
 * first, then the members' trigger machines are refreshed, and only then are the scene's pages
 * opened and its music played.
 */
#include "app/flow/modes/single_place/loading_independent_scene_procedure.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/audio/audio_play_manager.h"
#include "game/leader.h"
#include "game/records/runtime_data.h"
#include "game/settings/common_setting.h"
#include "role/xiake_system.h"
#include "round/new_game.h"
#include "territory/happenings/interaction_placement.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/detail_view_requests.h"

namespace Vellmoor {

namespace {

void OpenScene(const std::string& sceneKey) {
    auto& windows = ZRUIManager::Instance();
    for (const char* page : {"UITerritoryBuildInfoPanel", "UITerritoryBuildFeaturesPanel",
                             "UITerritoryBuildConstructionPanel", "UITerritoryBuildConstructionTreePanel",
                             "UITerritoryBuildReportPanel", "UITerritoryBuildInteractionPanel"}) {
        // These pages are only created ahead of use; the background panel alone is opened here,
        // before the request to look at the build goes out.
        windows.PreCreateUI(page);
    }
    windows.OpenUI("UITerritoryBuildBackgroundPanel");
    auto visitor = Leader();
    Ask(LookAtBuild{sceneKey, visitor});
}

}  // namespace

engine::Routine LoadingIndependentSceneProcedure::Load() {
    OpenLoadingPanel();
    auto root = RuntimeData::Instance();
    // A last status of None is taken as a run just begun. With any other one the setup is skipped,
    // so a run that goes on isn't configured over again.
    if (!CommonSetting::GM_STORY_GTEST_MODE && root->LastRunGameState() == GameStatus::None) {
        ConfigNewGameData();
        ConfigLocationInteraction(root->GameRuntimeData->CurrentIndependentScene);
    }
    System<XiaKeSystem>().RefreshAllXiaKeMemberTriggerMachine();
    ShowProgress(0.6f, "正在加载...");
    OpenScene(root->GameRuntimeData->CurrentIndependentScene.Get());
    AudioPlayManager::Instance().PlayBGM(AudioBGM::GUANLI_YUFANG_STATE_BGM, true);
    ShowProgress(1, "正在打开界面...");
    // Nothing is awaited above, so this co_return is what makes the function a coroutine.
    co_return;
}

}  // namespace Vellmoor
