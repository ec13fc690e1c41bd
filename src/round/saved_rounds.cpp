#include "round/saved_rounds.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "round/vellmoor_game.h"
#include "script/game_memory_system.h"
#include "ui/framework/utility/force_exit_game.h"

namespace Vellmoor {

namespace {

void PlayLoadedGame() {
    auto& game = *VellmoorGame::Instance();
    game.GameSystemClear();
    game.OnGameSystemInit();
    System<GameMemorySystem>().LoadData();

    auto& run = *GameRuntimeData::Instance();
    GameStatus state = run.LastRunGameState;
    GameDebug::Log("加载存档：" + run.SaveDesc());
    GameDebug::Log("加载状态：" + NameOf(state));
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (state == GameStatus::IndependentScene && run.CurrentIndependentScene.Get().empty() && scenario)
        run.CurrentIndependentScene = scenario->newGameBeginState;
    if (IsSavedIn(state)) GameLoadingState::LoadGameStatus(state, false);
}

}  // namespace

void LoadGameSave(int id, std::function<void(int result)> callback) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    const auto* summary = saves.GetGameSaveSummaryById(id);
    if (summary != nullptr && !IsSavedIn(static_cast<GameStatus>(summary->gameState))) {
        GameDebug::LogError("存档的状态无法进入：" + std::to_string(summary->gameState));
        if (callback) callback(1);
        return;
    }
    saves.LoadLocalGameSave(id, [&saves, callback = std::move(callback)](int result) {
        if (result == 0) {
            saves.SetLoadGameSaveCount(saves.LoadGameSaveCount() + 1);
            saves.SaveUserDataLocal();
            // The game before it is gone by now: there is nothing to go back to.
            if (!engine::Guarded("a loaded game", &PlayLoadedGame))
                return ForceExitGame("读档失败，请重新进入游戏。");
        }
        if (callback) callback(result);
    });
}

void ForceSaveGame(std::function<void()> callback) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    saves.SaveGameDataLocal(saves.automaticSlot, [callback = std::move(callback)](int result) {
        result == 0 ? GameDebug::Log("存档成功！") : GameDebug::LogWarning("自动存档失败！");
        if (callback) callback();
    });
}

}  // namespace Vellmoor
