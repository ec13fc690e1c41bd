// The end of a round, and the ways on from there, with and without a server.
#include "round/game_over.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "engine/platform/settings.h"
#include "game/config/running_config.h"
#include "game/game_over_mark.h"
#include "game/parts_by_name.h"
#include "game/records/runtime_data.h"
#include "game/running_game.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "online/accounts/local_save_data.h"
#include "role/records/role_sp.h"
#include "round/game_asset.h"
#include "round/new_game.h"
#include "round/saved_rounds.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/force_exit_game.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

class GameOver : public RunningGame {
  protected:
    GameOver() {
        AddPartsByName();
        AddLeader();
    }
    // Each way ends with errors here: there is neither a server nor a status to arrive in.
    ~GameOver() override { Errors(); }

    static VellmoorGameSaveMgr& Saves() { return VellmoorGameSaveMgr::Instance(); }
    int SaveToday(int id) {
        // Turns the callback of the save into a plain return value. The tests take 0 as success.
        return ResultOf([=](auto callback) { Saves().SaveGameDataLocal(id, callback); });
    }
    // Waits for the target state only. The main menu itself need not be reached, which is why the
    // game over mark can still be set afterwards.
    bool PassUntilTheMainMenu() {
        auto isOnTheWay = [] { return GameLoadingState::s_targetState() == GameStatus::Main; };
        PassUntil([&] {
            // Time moves on inside the condition, half a second for each time it is asked.
            Pass(0.5f);
            return isOnTheWay();
        });
        // Asked once more, because the result of PassUntil is not used and the caller has to learn
        // whether the state was really reached.
        return isOnTheWay();
    }
};

TEST_F(GameOver, LeadsToTheMainMenuWithoutANetwork) {
    System<GameWorldSystem>().SetGameStartTime(3, 4, 5);
    // Set to something other than 0, so that the 0 expected below proves a reset.
    Saves().SetLoadGameSaveCount(3);
    EXPECT_EQ(SaveToday(1), 0);
    SetGameOverTag(true, "你倒在血泊中", "failed");
    // With true the saves go too. With false, as in the next test, slot 1 can still be loaded
    // afterwards.
    RunGameOverLogic(true);
    EXPECT_TRUE(PassUntilTheMainMenu());
    EXPECT_FALSE(Saves().HasGameSaveSummary());
    EXPECT_EQ(Saves().LoadGameSaveCount(), 0);
    EXPECT_EQ(GameYear(), 0);
    EXPECT_EQ(RuntimeData::Instance()->LastRunGameState(), GameStatus::None);
    EXPECT_TRUE(isGameOver()) << "until the menu is there";
    LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = "游侠出身";
    // The calendar stood at year 0 after the end; a new game has to be able to set it going again
    // from there.
    ConfigNewGameData();
    EXPECT_GT(GameYear(), 0);
}

TEST_F(GameOver, CanLeaveTheSavesForAnotherTry) {
    System<GameWorldSystem>().SetGameStartTime(3, 4, 5);
    RuntimeData::Instance()->LastRunGameState() = GameStatus::GuanLi;
    EXPECT_EQ(SaveToday(1), 0);
    RunGameOverLogic(false);
    EXPECT_TRUE(PassUntilTheMainMenu());
    EXPECT_EQ(ResultOf([](auto callback) { LoadGameSave(1, callback); }), 0);
    EXPECT_EQ(System<GameWorldSystem>().CurrentTime(), "3/4/5");
    // The successful load is counted, once.
    EXPECT_EQ(Saves().LoadGameSaveCount(), 1);
}

TEST_F(GameOver, GivesANewGameTheFirstScenarioAgain) {
    auto first = GameRuntimeData::Instance()->CurrentGameScreenPlayKey();
    SetCurrentGameScreenConfigKey("另一个");
    // For an unknown key the two ways of asking differ: this one gives null, CurrentScenario
    // throws. Callers of the first have to check.
    EXPECT_EQ(GetCurrentGameScreenPlayConfig(), nullptr);
    EXPECT_THROW(CurrentScenario(), Error);
    ClearGameRound();
    EXPECT_NE(GetCurrentGameScreenPlayConfig(), nullptr);
}

TEST_F(GameOver, LoadsASavedGameIntoItsStatus) {
    // Each state is saved into the same slot and loaded from it, so a slot that kept its former
    // content would give the wrong target.
    for (auto saved : {GameStatus::GuanLi, GameStatus::XingXia, GameStatus::IndependentScene}) {
        RuntimeData::Instance()->LastRunGameState() = saved;
        EXPECT_EQ(SaveToday(1), 0);
        EXPECT_EQ(ResultOf([](auto callback) { LoadGameSave(1, callback); }), 0);
        EXPECT_EQ(GameLoadingState::s_targetState(), saved);
    }
    RuntimeData::Instance()->LastRunGameState() = GameStatus::Travel;
    EXPECT_EQ(SaveToday(2), 0);
    // Slot 2 holds a game in Travel, which cannot be entered; slot 4 was not written in this test.
    // Both must give something other than 0 and leave the target at IndependentScene, the last one
    // loaded above.
    for (int id : {2, 4}) EXPECT_NE(ResultOf([=](auto callback) { LoadGameSave(id, callback); }), 0);
    EXPECT_EQ(GameLoadingState::s_targetState(), GameStatus::IndependentScene) << "it stays where it is";
}

TEST_F(GameOver, LeavesTheRunningGameAloneWhenASaveHoldsAnother) {
    auto& settings = engine::Settings();
    RuntimeData::Instance()->LastRunGameState() = GameStatus::GuanLi;
    EXPECT_EQ(SaveToday(1), 0);
    // Slot 1 is made to contradict itself: the summary of a good save is kept, the slot is written
    // again in Travel, and the good summary is put back. A check of the summary alone would let it
    // through.
    auto sound = settings.GetText("GameSave_1_SUMMARY");
    RuntimeData::Instance()->LastRunGameState() = GameStatus::Travel;
    EXPECT_EQ(SaveToday(1), 0);
    settings.Set("GameSave_1_SUMMARY", sound);  // which tells of a state that can be entered
    RuntimeData::Instance()->LastRunGameState() = GameStatus::GuanLi;
    // Slot 2 names a scenario that is in no table, which has a result of its own, scenarioIsGone.
    GameRuntimeData::Instance()->SetCurrentGameScreenPlayKey("失传的剧本");
    EXPECT_EQ(SaveToday(2), 0);

    GameRuntimeData::Instance()->SetCurrentGameScreenPlayKey("");
    GameRuntimeData::Instance()->XiaKeMembers.clear();
    EXPECT_EQ(SaveToday(3), 0);

    // Held from here on, to show that the three refused loads do not put another object in its
    // place.
    auto running = RuntimeData::New();
    auto role = MakeShared<RoleSP>();
    // Ids are compared as well as data. If this role had 500, the next one made after the refused
    // loads must have 501, so reading a save may not leave the counter moved.
    int32_t lastId = role->Id();
    EXPECT_EQ(ResultOf([](auto callback) { LoadGameSave(1, callback); }), 1);
    EXPECT_EQ(ResultOf([](auto callback) { LoadGameSave(2, callback); }), scenarioIsGone);
    EXPECT_EQ(ResultOf([](auto callback) { LoadGameSave(3, callback); }), 1) << "without its leader";
    EXPECT_EQ(RuntimeData::Instance(), running);
    EXPECT_EQ(MakeShared<RoleSP>()->Id(), lastId + 1) << "ids go on from those of the running game";
}

TEST_F(GameOver, TellsWhyTheGameCannotGoOn) {
    ForceExitGame("账号异常，请重新登录游戏");
    Pass(1);
    EXPECT_TRUE(ZRUIManager::Instance().GetUI("UISystemPopUpTipsPanel"));
}

struct BrokenSystem : ZRGameSystem {
    void OnInit() override { throw Error("broken"); }
};

TEST_F(GameOver, IsWhatALoadedGameEndsInThatCannotBeTakenUp) {
    RuntimeData::Instance()->LastRunGameState() = GameStatus::GuanLi;
    EXPECT_EQ(SaveToday(1), 0);
    ZRGameSystemManager::GetGameSystem<BrokenSystem>();
    // No callback is given here, so the only sign of the failure is the pop-up that tells the
    // player.
    LoadGameSave(1);
    // The load goes on over several frames; looking for the pop-up before the engine is idle would
    // be too early.
    PassUntil([] { return !engine::IsAnythingBusy(); });
    Pass(1);
    EXPECT_TRUE(ZRUIManager::Instance().GetUI("UISystemPopUpTipsPanel"));
}

TEST(Assets, AreRoundedToTheEvenNeighbour) {
    // These two fit a factor of one half: 1.5 goes up to 2 and 2.5 goes down to 2. Rounding halves
    // upwards would make the second 3.
    EXPECT_EQ(GameAsset::OfPersonalArticle(3), 2);
    EXPECT_EQ(GameAsset::OfPersonalArticle(5), 2);
    EXPECT_EQ(GameAsset::OfBuilding(1000, 0), 1000);
    // Level 2 makes 1000 into 2125, a factor of 2.125. For 4 that is 8.5, and the even neighbour
    // is 8.
    EXPECT_EQ(GameAsset::OfBuilding(1000, 2), 2125);
    EXPECT_EQ(GameAsset::OfBuilding(4, 2), 8);  // 8.5
}

}  // namespace
}  // namespace Vellmoor
