// The end of a round, and the ways on from there.
#include "app/flow/loading/game_loading_state.h"
#include "game/config/vellmoor_game_config.h"
#include "game/records/runtime_data.h"
#include "game/saves/save_manager.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "game/vellmoor_game.h"
#include "log/game_debug.h"
#include "online/accounts/local_save_data.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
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
    // Guarded() gives false when the step raised an error. Only then are the lines below reached,
    // and the digit at the end of the message tells which way was taken.
    if (engine::Guarded("the end of a round", step)) return;
    KTUtils::LogError((clear ? "RunGameOverLogic_Clear：" : "RunGameOverLogic_noClear：") +
                      LocalSaveData::Account());
    VellmoorGame::Instance()->ForceExitGame(clear ? "重新游戏加载失败：1" : "重新游戏加载失败：2");
}

}  // namespace

void RoundFacade::SetGameOverTag(bool value, const std::string& desc, const std::string& pic) {
    isGameOver_ = value;
    gameOverDesc_ = desc;
    gameOverPic_ = pic;
}

void RoundFacade::ReadyGameOver() {
    ZRUIManager::Instance().OpenUI("UIGameOverPanel");
}

// With `clear` the order is: forget the run in memory, empty the slots, reload when that has
// answered. Without it the reload follows directly and neither of the two calls is made.
void RoundFacade::RunGameOverLogic(bool clear) {
    GameDebug::Log("over runtimeVersion：" + std::to_string(RuntimeData::Instance()->RuntimeVersion));
    LogStep("RunGameOverLogic：");
    LogStep(clear ? "RunGameOverLogic_Clear：" : "RunGameOverLogic_noClear：");
    DoOrExit(clear, [=, this] {
        if (!clear) return GameOverReLoad();
        ClearGameRound();
        // The callback may come after this function has returned, and its guard with it, so the
        // reload gets a guard of its own. The result is ignored: the reload goes ahead even when
        // the slots could not be emptied.
        ClearGameSaves([this](int /*result*/) { DoOrExit(true, [this] { GameOverReLoad(); }); });
    });
}

void RoundFacade::ClearGameRound() {
    LogStep("ClearGameRound_Start：");
    auto root = RuntimeData::Instance();
    root->GameRuntimeData->Clear();
    // Set after Clear(), since the state lies in the GameRuntimeData that was just cleared.
    root->LastRunGameState() = GameStatus::None;
    // The next game is not bound to the scenario of the last one.
    auto& game = *VellmoorGame::Instance();
    game.SetCurrentGameScreenConfigKey(game.GetVellmoorGameConfig().defaultTestScreenPly);
    LogStep("ClearGameRound_End：");
}

void RoundFacade::ClearGameSaves(Callback callback) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    saves.SetLoadGameSaveCount(0);
    saves.NewGameSaveLocal(std::move(callback));
}

// The order matters: the old systems are cleared before they are initialised again, and the main
// status is loaded only from the callback of SaveManager::Init(), not right after the call.
void RoundFacade::GameOverReLoad() {
    LogStep("GameOverReLoad：");
    GameLoadingState::LoadGameScene(GameScene::GameRunScene);
    auto& game = *VellmoorGame::Instance();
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

void RoundFacade::GameOverExitGame() {
    KTUtilsEx::ExitApp();
}

void RoundFacade::ForceExitGame(const std::string& msg) {
    ZRUIManager::Instance().CloseOcclusion(0);
    UIUtility::OpenSystemPopUpPanel2SingleSelect(msg, "确定", [] { KTUtilsEx::ExitApp(); });
}

// Whatever the broadcast says, the game ends. The number in the message differs from the 【2】 of a
// submit that lost the account, so the two can be told apart on the screen.
void RoundFacade::ServerBroadcastListen(const std::string& /*msg*/, int /*type*/) {
    ForceExitGame("【1】账号异常，请重新登录游戏");
}

}  // namespace Vellmoor
