/*
 * Takes the player from a finished round into a fresh start, or out of the program.
 * RunGameOverLogic() goes straight to GameOverReLoad(), or first empties the run and the save
 * slots and lets the reload wait for the slots' callback. The reload clears the systems and sets
 * them up again, opens the saves of the account's role and enters the main state only in the
 * callback of that last step. A guarded step that fails ends the program, as half a reload can't
 * be played.
 */
#include "round/game_over.h"

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "game/config/running_config.h"
#include "game/config/vellmoor_game_config.h"
#include "game/records/runtime_data.h"
#include "game/saves/save_manager.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "online/accounts/local_save_data.h"
#include "round/vellmoor_game.h"
#include "script/memory/game_memory_system.h"
#include "ui/framework/utility/force_exit_game.h"
#include "util/container/kt_utils.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

namespace {

constexpr int roleIndex = 1;  // the game plays with the account's first role

void LogStep(std::string_view step) {
    KTUtils::Log(std::string(step) + LocalSaveData::Account());
}

// A game that can be neither cleared nor loaded anew can't be gone on with.
void DoOrExit(bool clear, const std::function<void()>& step) {
    if (engine::Guarded("the end of a round", step)) return;
    KTUtils::LogError((clear ? "RunGameOverLogic_Clear：" : "RunGameOverLogic_noClear：") +
                      LocalSaveData::Account());
    ForceExitGame(clear ? "重新游戏加载失败：1" : "重新游戏加载失败：2");
}

}  // namespace

void ReadyGameOver() {
    Ask(ShowGameOver());
}

void RunGameOverLogic(bool clear) {
    GameDebug::Log("over runtimeVersion：" + std::to_string(RuntimeData::Instance()->RuntimeVersion));
    LogStep("RunGameOverLogic：");
    LogStep(clear ? "RunGameOverLogic_Clear：" : "RunGameOverLogic_noClear：");
    // This guard covers what runs before the step returns. The slots may call back later, outside
    // of it, so their callback brings a DoOrExit() of its own.
    DoOrExit(clear, [=] {
        if (!clear) return GameOverReLoad();
        ClearGameRound();
        // The number that comes back isn't looked at: the reload follows whatever became of the
        // slots.
        ClearGameSaves([](int /*result*/) { DoOrExit(true, &GameOverReLoad); });
    });
}

void ClearGameRound() {
    LogStep("ClearGameRound_Start：");
    auto root = RuntimeData::Instance();
    root->GameRuntimeData->Clear();
    System<GameMemorySystem>().Clear();
    root->LastRunGameState() = GameStatus::None;
    // The next game is not bound to the scenario of the last one.
    SetCurrentGameScreenConfigKey(GetVellmoorGameConfig().defaultTestScreenPly);
    LogStep("ClearGameRound_End：");
}

void ClearGameSaves(std::function<void(int result)> callback) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    // The count belongs to the game that is being dropped. LoadGameSave() adds one to it for each
    // save that is taken up.
    saves.SetLoadGameSaveCount(0);
    saves.NewGameSaveLocal(std::move(callback));
}

void GameOverReLoad() {
    LogStep("GameOverReLoad：");
    GameLoadingState::LoadGameScene(GameScene::GameRunScene);
    auto& game = *VellmoorGame::Instance();
    // What the systems hold of the old round goes before they are set up, so that the new setup
    // isn't wiped again.
    game.GameSystemClear();
    LogStep("GameOverReLoad_GameSystemClear：");
    game.OnGameSystemInit();
    LogStep("GameOverReLoad_OnGameSystemInit：");
    SaveManager::Init(roleIndex, LocalSaveData::RoleID(), LocalSaveData::RoleName(), [] {
        LogStep(" SaveManager.Init：");
        GameDebug::Log("reload , runtimeVersion= " + std::to_string(RuntimeData::Instance()->RuntimeVersion));
        GameLoadingState::LoadGameStatus(GameStatus::Main, true);
    });
}

void GameOverExitGame() {
    KTUtilsEx::ExitApp();
}

}  // namespace Vellmoor
