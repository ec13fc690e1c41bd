/*
 * Chooses between three ways. Where the target isn't saved in or the game is over, it only waits a
 * moment; with leave and the player's setting it saves; otherwise it just notes the target in the
 * runtime data. A failed save can be tried again, while one that takes too long throws and so ends
 * the change of status.
 */
#include "app/loading/save_on_the_way.h"

#include "app/loading/game_loading_state.h"
#include "base/format.h"
#include "engine/loop/clock.h"
#include "game/config/game_setting.h"
#include "game/game_over_mark.h"
#include "game/records/runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "online/servers/player_server.h"
#include "ui/framework/utility/ask_player.h"

namespace Vellmoor {

using engine::RealSeconds;
using engine::Routine;

namespace {

constexpr int mostSeconds = 100;

void Tell(GameLoadingState& state, const std::string& text) {
    GameDebug::Log("[LoadingState]" + text);
    state.RefreshLoadingProgress(1, text);
}

Routine WaitForSave(GameLoadingState& state, engine::CompletionOf<int> saved) {
    // A round lasts about a second, or less when the save ends within it. Rounds 0 to 99 wait, and
    // the next one throws.
    for (int waited = 0; !saved.IsDone(); ++waited) {
        if (waited == mostSeconds) {
            state.RefreshLoadingProgress(1, "网络超时,存档失败,重新进入游戏");
            throw Error(Format("网络超时{0}秒", {waited}));
        }
        GameDebug::Log(Format("[LoadingState]存档数据中...{0}秒", {waited}));
        state.RefreshLoadingProgress(1, Format("存档数据中({0})秒", {waited}));
        double next = engine::TheClock().RealSeconds() + 1;
        co_await engine::Until([=] { return saved.IsDone() || engine::TheClock().RealSeconds() >= next; });
    }
}

Routine SaveGame(GameLoadingState& state) {
    // The first 0 only opens the loop; later it stands for the first answer, to try again. Any
    // other result, an empty one included, goes on without a save.
    for (std::optional<int> choice = 0; choice == 0;) {
        // Each try needs a fresh one, as the last is already done and would end the wait at once.
        engine::CompletionOf<int> saved;
        VellmoorGameSaveMgr::Instance().SaveGameDataLocal(VellmoorGameSaveMgr::automaticSlot, saved);
        co_await WaitForSave(state, saved);
        if (saved.Result() == 0) {
            Tell(state, "存档成功！");
            co_return;
        }
        GameDebug::LogError("[LoadingState]存档失败！");
        choice =
            co_await AskPlayer("存档失败！\n请腾出磁盘空间后重试，也可以先继续游戏。", {"重试", "继续游戏"});
    }
}

}  // namespace

Routine SaveOnTheWay(GameLoadingState& state, GameStatus target, bool maySave) {
    if (!IsSavedIn(target) || isGameOver()) {
        co_await RealSeconds(0.5f);
        GameDebug::Log("[LoadingState]跳过存档，进入下一个状态！");
    } else if (maySave && GameSetting::Setting().GAME_AUTO_SAVE) {
        Tell(state, PlayerServer::IsAlone() ? "正在存档数据..." : "正在存档数据（请保持良好网络状态）...");
        co_await RealSeconds(1);
        // Has to come before the save, or the stored data would name an earlier part.
        RuntimeData::Instance()->LastRunGameState() = target;
        co_await SaveGame(state);
    } else {
        co_await RealSeconds(0.5f);
        RuntimeData::Instance()->LastRunGameState() = target;
    }
}

}  // namespace Vellmoor
