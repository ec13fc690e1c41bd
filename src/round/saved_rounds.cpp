/*
 * Takes up a saved game in place of the running one, and saves the running one into the automatic
 * slot. A load first passes through CheckGame(), which refuses by throwing while the old game is
 * still untouched; only then does PlayLoadedGame() rebuild the systems around the new data and
 * enter the saved state. From there on a failure ends the program. SaveAtRest() is the cautious
 * way into ForceSaveGame(): it does nothing unless the player is at home or on the road with
 * nothing under way.
 */
#include "round/saved_rounds.h"

#include "adventure/cards/story_runner.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "base/lines.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/game_setting.h"
#include "game/config/running_config.h"
#include "game/game_over_mark.h"
#include "game/records/runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "game/tables/element_sets.h"
#include "life/xiake_behavior_system.h"
#include "log/game_debug.h"
#include "resource/resource_loader.h"
#include "round/new_game.h"
#include "round/vellmoor_game.h"
#include "script/game_script_system.h"
#include "script/memory/game_memory_system.h"
#include "story/game_avg_system.h"
#include "travel/run/saved_journey.h"
#include "ui/framework/utility/force_exit_game.h"

namespace Vellmoor {

namespace {

// What can't be gone on with must not take the place of the running game: its summary may tell something
// else.
void CheckGame(GameRuntimeData& run, int& result) {
    GameStatus state = run.LastRunGameState;
    if (!IsSavedIn(state)) throw FormatError("存档的状态无法进入：" + NameOf(state));
    if (!run.UserRole()) throw FormatError("存档里没有主角");
    auto scenario = run.CurrentGameScreenPlayKey();
    // A run without a scenario key passes, as it names nothing that could be missing.
    if (scenario.empty() || GetGameScreenPlayConfigForKey(scenario) != nullptr) return;
    // Only this refusal has a number of its own. The two above leave the result as it was, and the
    // caller hears what the loader reports.
    result = scenarioIsGone;
    throw FormatError("存档的剧本已不存在：" + scenario);
}

void AddWhatIsNew() {
    AddWorldOf(CurrentScenario());
    const auto& set = CurrentScenario().loadedGameRunScriptSets;
    if (set.empty()) return;
    for (const auto& line : Lines(ElementSets::GetElementSetsStrValue(set)))
        System<GameScriptSystem>().ExcuteGameScript(line);
}

void PlayLoadedGame() {
    auto& game = *VellmoorGame::Instance();
    game.GameSystemClear();
    game.OnGameSystemInit();
    System<GameMemorySystem>().LoadData();
    GameAVGSystem::ForgetWhoTookPart();
    ResourceLoader::PoolClearExcept({});  // windows remember what was seen in them
    // Runs on the loaded data with the systems already set up, so that the scripts find the world
    // they are to add to.
    AddWhatIsNew();

    auto& run = *GameRuntimeData::Instance();
    GameStatus state = run.LastRunGameState;
    GameDebug::Log("加载存档：" + run.SaveDesc());
    GameDebug::Log("加载状态：" + NameOf(state));
    // Such a save doesn't say which scene it was in, so the scenario's opening scene takes its
    // place.
    if (state == GameStatus::IndependentScene && run.CurrentIndependentScene.Get().empty())
        run.CurrentIndependentScene = CurrentScenario().newGameBeginState;
    // A journey that was saved on the way goes before the state in the save.
    GameLoadingState::LoadGameStatus(HasSavedJourney() ? GameStatus::Travel : state, false);
}

}  // namespace

void LoadGameSave(int id, std::function<void(int result)> callback) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    // The check writes this number and the callback reads it. They are separate closures that may
    // run after this function has returned, so they share it on the heap.
    auto refusal = std::make_shared<int>(0);
    auto play = [&saves, refusal, callback = std::move(callback)](int result) {
        if (result == 0) {
            // Counted and written before the game is played, so that a load counts even if the
            // program ends right after it.
            saves.SetLoadGameSaveCount(saves.LoadGameSaveCount() + 1);
            saves.SaveUserDataLocal();
            // The game before it is gone by now: there is nothing to go back to.
            if (!engine::Guarded("a loaded game", &PlayLoadedGame))
                return ForceExitGame("读档失败，请重新进入游戏。");
        }
        // If the scenario is gone, the refusal of 2 replaces the loader's own number. With a
        // refusal of 0 the loader's result goes through, be it success or another failure.
        if (callback) callback(*refusal != 0 ? *refusal : result);
    };
    saves.LoadLocalGameSave(id, play,
                            [refusal](RuntimeData& loaded) { CheckGame(*loaded.GameRuntimeData, *refusal); });
}

void ForceSaveGame(std::function<void()> callback) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    saves.SaveGameDataLocal(saves.automaticSlot, [callback = std::move(callback)](int result) {
        result == 0 ? GameDebug::Log("存档成功！") : GameDebug::LogWarning("自动存档失败！");
        if (callback) callback();
    });
}

void SaveAtRest() {
    auto part = GameLoadingState::s_targetState();
    // While the game changes from one part to another, the target and the state in the run can
    // differ. Nothing is saved until they agree.
    bool isThere = (part == GameStatus::GuanLi || part == GameStatus::XingXia) &&
                   RuntimeData::Instance()->LastRunGameState() == part;
    // An open scene counts as busy unless it rests at a menu, where nothing is half done.
    const auto& scene = System<GameAVGSystem>();
    bool isBusy = (!scene.IsAllOver() && !scene.RestsAtMenu()) || System<StoryRunner>().IsUnderWay() ||
                  BehaviorLoginRunning();
    if (isThere && !isBusy && !isGameOver() && GameSetting::Setting().GAME_AUTO_SAVE) ForceSaveGame();
}

}  // namespace Vellmoor
