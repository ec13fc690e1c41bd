// The end of a round, and the ways on from there, with and without a server.
#include "game/records/runtime_data.h"
#include "game/rounds/game_asset.h"
#include "game/running_game.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "game/world/game_world_system.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {
namespace {

using testing::Contains;

// Runs the end of a round in the launched game and checks what is left of the round and its saves.
// The tests save a slot, end or clear the round or load the slot, and the helpers of GameOver wait
// for the callbacks and for the main menu. Where the game goes next shows in the texts from
// Calls(), which are compared whole, arguments included. The last test needs no launched game and
// checks how asset values are rounded.
constexpr char mainMenu[] = "GameLoadingState.LoadGameStatus(Main, True)";

class GameOver : public RunningGame {
  protected:
    static VellmoorGameSaveMgr& Saves() { return VellmoorGameSaveMgr::Instance(); }
    int SaveToday(int id) {
        return ResultOf([=](auto callback) { Saves().SaveGameDataLocal(id, callback); });
    }
    bool PassUntilTheMainMenu() {
        bool isThere = false;
        PassUntil([&] {
            // PassUntil itself passes zero seconds, so game time has to move here, or a delay on
            // the way to the menu would not end.
            Pass(0.5f);
            auto calls = Calls();
            // Kept in a variable because PassUntil returns nothing: after 20,000 tries it gives up
            // just as quietly as it succeeds.
            isThere = isThere || std::ranges::find(calls, mainMenu) != calls.end();
            return isThere;
        });
        return isThere;
    }
};

TEST_F(GameOver, LeadsToTheMainMenuWithoutANetwork) {
    game().gameWordlSystem->SetGameStartTime(3, 4, 5);
    // Any count but 0 would do, so that the 0 below shows a reset.
    Saves().SetLoadGameSaveCount(3);
    EXPECT_EQ(SaveToday(1), 0);
    game().SetGameOverTag(true, "你倒在血泊中", "failed");
    // With true the saves go as well; the next test passes false and can still load its slot.
    game().RunGameOverLogic(true);
    EXPECT_TRUE(PassUntilTheMainMenu());
    EXPECT_FALSE(Saves().HasGameSaveSummary());
    EXPECT_EQ(Saves().LoadGameSaveCount(), 0);
    EXPECT_EQ(game().GameYear(), 0);
    EXPECT_EQ(RuntimeData::Instance()->LastRunGameState(), GameStatus::None);
    EXPECT_TRUE(game().isGameOver()) << "until the menu is there";
    game().ConfigNewGameData();
    EXPECT_GT(game().GameYear(), 0);
}

TEST_F(GameOver, CanLeaveTheSavesForAnotherTry) {
    game().gameWordlSystem->SetGameStartTime(3, 4, 5);
    RuntimeData::Instance()->LastRunGameState() = GameStatus::GuanLi;
    EXPECT_EQ(SaveToday(1), 0);
    game().RunGameOverLogic(false);
    EXPECT_TRUE(PassUntilTheMainMenu());
    // The slot outlived the end of the round, and the date below comes from it.
    EXPECT_EQ(ResultOf([this](auto callback) { game().LoadGameSave(1, callback); }), 0);
    EXPECT_EQ(game().gameWordlSystem->CurrentTime(), "3/4/5");
    EXPECT_EQ(Saves().LoadGameSaveCount(), 1);
}

TEST_F(GameOver, GivesANewGameTheFirstScenarioAgain) {
    auto first = GameRuntimeData::Instance()->CurrentGameScreenPlayKey();
    game().SetCurrentGameScreenConfigKey("另一个");
    // A key without a scenario gives null, which shows that the key took effect before the round
    // is cleared.
    EXPECT_EQ(game().GetCurrentGameScreenPlayConfig(), nullptr);
    game().ClearGameRound();
    EXPECT_NE(game().GetCurrentGameScreenPlayConfig(), nullptr);
}

TEST_F(GameOver, LoadsASavedGameIntoItsStatus) {
    struct Case {
        GameStatus saved;
        std::vector<std::string> calls;
    };
    for (const auto& [saved, calls] :
         {Case{GameStatus::GuanLi, {"GameLoadingState.LoadGameStatus(GuanLi, False)"}},
          Case{GameStatus::XingXia, {"GameLoadingState.LoadGameStatus(XingXia, False)"}},
          Case{GameStatus::IndependentScene, {"GameLoadingState.LoadGameStatus(IndependentScene, False)"}}}) {
        RuntimeData::Instance()->LastRunGameState() = saved;
        EXPECT_EQ(SaveToday(1), 0);
        // Throws away the calls made so far, so that the next question returns those of the load
        // alone.
        Calls();
        EXPECT_EQ(ResultOf([this](auto callback) { game().LoadGameSave(1, callback); }), 0);
        auto made = Calls();
        // This call is not about the status. With it gone, the comparison below also proves that
        // no second status was loaded.
        std::erase(made, "GameMemorySystem.LoadData()");
        EXPECT_EQ(made, calls);
    }
    // Slot 4 was not saved in this test, so loading it must report a failure.
    EXPECT_NE(ResultOf([this](auto callback) { game().LoadGameSave(4, callback); }), 0);
}

TEST_F(GameOver, TellsWhyTheGameCannotGoOn) {
    game().ServerBroadcastListen("维护", 3);
    Pass(1);
    EXPECT_TRUE(ZRUIManager::Instance().GetUI("UISystemPopUpTipsPanel"));
}

TEST(Assets, AreRoundedToTheEvenNeighbour) {
    EXPECT_EQ(GameAsset::OfPersonalArticle(3), 2);
    // Half of 5 is 2.5, which goes to the even 2, where rounding halves up would give 3. Half of 3
    // is 1.5 and goes to 2 either way.
    EXPECT_EQ(GameAsset::OfPersonalArticle(5), 2);
    EXPECT_EQ(GameAsset::OfBuilding(1000, 0), 1000);
    EXPECT_EQ(GameAsset::OfBuilding(1000, 2), 2125);
    // By the line above, a second argument of 2 means a factor of 2.125. Four times that lies
    // midway between 8 and 9, and 8 is the even one.
    EXPECT_EQ(GameAsset::OfBuilding(4, 2), 8);  // 8.5
}

}  // namespace
}  // namespace Vellmoor
