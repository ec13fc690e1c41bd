// What each part of the game prepares on the way there, by where the player comes from.
#include "adventure/loading_xing_xia_go_procedure.h"
#include "app/flow/played_game.h"
#include "game/config/game_setting.h"
#include "game/records/runtime_data.h"
#include "game/settings/common_setting.h"
#include "online/accounts/local_save_data.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "territory/game_territory_system.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using Steps = std::vector<std::string>;

class Modes : public PlayedGame {
  protected:
    Modes() {
        Windows().Init(std::make_unique<KTUIProvider>());
        GameSetting::Setting().GAME_AUTO_SAVE = false;
        LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = "游侠出身";
    }
    ~Modes() override { CommonSetting::GM_STORY_STEST_MODE = CommonSetting::GM_STORY_GTEST_MODE = false; }

    // Which of those steps were taken on the way.
    Steps StepsTo(GameStatus target, GameStatus lastRun, const Steps& known) {
        RuntimeData::Instance()->LastRunGameState() = lastRun;
        Calls();
        GameLoadingState::LoadGameStatus(target, true);
        EXPECT_TRUE(Play([] { return Status() != "GameLoadingState"; }));
        Steps steps;
        for (const auto& call : Calls()) {
            auto operation = call.substr(call.find('.') + 1);
            operation.resize(operation.find('('));
            if (std::ranges::count(known, operation) > 0) steps.push_back(operation);
        }
        return steps;
    }
};

TEST_F(Modes, SettleTheSectsAffairsOnceWhenThePlayerComesHome) {
    struct Case {
        GameStatus lastRun;
        bool isSingleTest, isGroupTest, isSettled;
    };
    for (auto [lastRun, isSingleTest, isGroupTest, isSettled] : {
             Case{GameStatus::None, false, false, true},
             Case{GameStatus::XingXia, false, false, true},
             Case{GameStatus::XingXia, true, false, false},
             Case{GameStatus::IndependentScene, false, true, true},
             Case{GameStatus::GuanLi, false, false, false},
             Case{GameStatus::Travel, false, false, false},
         }) {
        CommonSetting::GM_STORY_STEST_MODE = isSingleTest;
        CommonSetting::GM_STORY_GTEST_MODE = isGroupTest;
        auto steps = StepsTo(GameStatus::GuanLi, lastRun, {"ConfigGuanLi"});
        EXPECT_EQ(steps.size(), isSettled ? 1u : 0u) << NameOf(lastRun);
        EXPECT_EQ(Status(), "GuanLiState");
        EXPECT_FALSE(CommonSetting::GM_STORY_GTEST_MODE);
    }
}

TEST_F(Modes, PrepareTheMapForWhoeverBeginsAPeriodOnIt) {
    const std::string remove = "CheackWaitRemoveRole", found = "GenerateGodRole",
                      map = "ConfigXXMapInteraction", period = "ConfigXingXiaRoundLogic";
    struct Case {
        GameStatus lastRun;
        bool goesOn, isSingleTest;
        Steps steps;
    };
    for (const auto& [lastRun, goesOn, isSingleTest, expected] : {
             Case{GameStatus::GuanLi, false, false, {remove, map, period}},
             Case{GameStatus::IndependentScene, false, false, {remove, map}},
             Case{GameStatus::XingXia, true, false, {map, period}},
             Case{GameStatus::XingXia, false, false, {}},  // the last one has used that up
             Case{GameStatus::GuanLi, false, true, {}},
             Case{GameStatus::None, false, false, {found, found, found, found, map, period}},
         }) {
        LoadingXingXiaGoProcedure::s_ContinueXingXiaTag() |= goesOn;
        CommonSetting::GM_STORY_STEST_MODE = isSingleTest;
        EXPECT_EQ(StepsTo(GameStatus::XingXia, lastRun, {remove, found, map, period}), expected)
            << NameOf(lastRun);
        EXPECT_EQ(Status(), "XingXiaGoState");
    }
}

TEST_F(Modes, TellHowTheSectFaresAfterAnAdventure) {
    int told = 0;
    auto life = std::make_shared<char>();
    Listen<AutoDisplyHallvarStateWin>(life, [&](auto&) { ++told; });
    StepsTo(GameStatus::XingXia, GameStatus::GuanLi, {});
    game().hallvarSystem->SetAfterRewardShengWang(12);
    EXPECT_EQ(StepsTo(GameStatus::GuanLi, GameStatus::Travel, {"ChangeShengWang"}).size(), 1u);
    EXPECT_EQ(game().hallvarSystem->GetAfterRewardShengWang(), 0);
    EXPECT_EQ(told, 1);
    EXPECT_EQ(StepsTo(GameStatus::GuanLi, GameStatus::Travel, {"ChangeShengWang"}).size(), 0u);
    EXPECT_EQ(told, 1);
}

TEST_F(Modes, KeepThePlayerInAnIndependentScene) {
    GameRuntimeData::Instance()->CurrentIndependentScene = "鹤鸣观";
    StepsTo(GameStatus::IndependentScene, GameStatus::GuanLi, {});
    EXPECT_EQ(game().gameTerritorySystem->currentEnterScene, "鹤鸣观");
    StepsTo(GameStatus::Travel, GameStatus::IndependentScene, {});
    EXPECT_EQ(game().gameTerritorySystem->currentEnterScene, "");
}

}  // namespace
}  // namespace Vellmoor
