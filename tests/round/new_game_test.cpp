// A new game of the real scenario: its world comes into being step by step, and is there when the program
// starts again.
#include "round/new_game.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "online/accounts/local_save_data.h"
#include "role/records/role_sp.h"
#include "round/saved_rounds.h"
#include "sect/records/faction_sp.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

class NewGame : public RunningGame {
  protected:
    NewGame() {
        auto& choices = LocalSaveData::NewGame();
        choices.GameLevel = 2;
        choices.NewGameLineageUserRoleTemplate = "游侠出身";
        choices.NewGameSelectSex = 1;
        choices.NewGameSelectLiHuiData = "blackman";
        choices.NewGameUserNameFirst = "李";
        choices.NewGameUserNameLast = "青山";
        choices.NewGameUserHallvarNameFirst = "鹤";
        choices.NewGameUserHallvarNameLast = "鸣";
    }
    const GameScreenPlayConfig& Scenario() { return *GetCurrentGameScreenPlayConfig(); }

    // Those that the set-up itself makes, not the factions for their own people, nor a role for itself.
    std::vector<std::string> CallsOfTheSetUp() {
        auto calls = Calls();
        std::erase_if(calls, [](const auto& call) {
            return std::ranges::any_of(
                std::array{"CreateNPNXml", "ExcuteScriptCollection", "BindRoleTemlateAttribute", "[User]"},
                [&](const char* operation) { return call.find(operation) != std::string::npos; });
        });
        return calls;
    }
    std::vector<std::string> ExpectedCalls() {
        std::vector<std::string> calls = {
            "HallvarSystem.ChangeHallvarMoney(=, 0.0)",
            "GameRecordSystem.SetSystemFlag(SYS_HALLVAR_POSITION_ACTIVE, False)"};
        auto add = [&](std::string_view call, const Values& args) { calls.push_back(Format(call, args)); };
        for (const auto& god : Scenario().gameGodRoles)
            add("VellmoorGame.GenerateGodRole({0}, {1}, {2})", {NameOf(god.type), god.roleKey, god.visible});
        for (const auto& role : Scenario().gameScreenRoles)
            add("XiaKeSystem.CreateRoleInstanceFromXml({0})", {role.roleKey});
        constexpr auto group = "VellmoorGame.GenerateTerritoryGroup(HallvarScene, {0}, {1})";
        add(group, {Scenario().territoryConfig_HouShan, "HouShanGroup"});
        add(group, {Scenario().territoryConfig_Hallvar, "HallvarGroup"});
        for (const auto& key : Scenario().territoryConfig_ZhouBian) add(group, {key, key});
        calls.push_back("HallvarSystem.RestoreLocationInteraction(HallvarScene)");
        return calls;
    }
};

TEST_F(NewGame, FollowsItsScenario) {
    ConfigNewGameData();
    auto calls = CallsOfTheSetUp(), expected = ExpectedCalls();
    ASSERT_GT(calls.size(), expected.size()) << "then it runs the scenario's own scripts";
    std::vector<std::string> scripts(calls.begin() + static_cast<ptrdiff_t>(expected.size()), calls.end());
    calls.resize(expected.size());
    EXPECT_EQ(calls, expected);
    EXPECT_THAT(scripts, testing::Each(testing::HasSubstr("ExcuteGameScript")));
    EXPECT_EQ(Errors(), std::vector<std::string>());

    auto& run = *GameRuntimeData::Instance();
    EXPECT_EQ(run.HallvarNameA() + run.HallvarNameB(), "鹤鸣");
    ASSERT_EQ(run.XiaKeMembers.size(), 1u);
    EXPECT_EQ(run.XiaKeMembers[0]->Key.Get(), "[User]李青山");
    EXPECT_EQ(run.XiaKeMembers[0]->HallvarPost.Get(), XiaKeHallvarPost::ZhangMen);
    EXPECT_EQ(run.XXMapLocationList.size(), Scenario().xxMapLocationConfig.size());
    EXPECT_EQ(run.FactionList.size(), Scenario().screenFactionConfig.size());
    EXPECT_EQ(run.FactionList[0]->FState, FactionState::Normal);
    EXPECT_EQ(LocalSaveData::NewGame().NewGameUserNameFirst, "") << "the choices are used up";
}

TEST_F(NewGame, IsThereWhenTheProgramStartsAgain) {
    ConfigNewGameData();
    auto start = std::string(Scenario().screenStartTime), scenario = std::string(Scenario().screenKey);
    EXPECT_EQ(ResultOf([](auto callback) { VellmoorGameSaveMgr::Instance().SaveGameDataLocal(0, callback); }),
              0);
    Restart();
    EXPECT_EQ(System<GameWorldSystem>().GameWorldLevel(), 0);
    EXPECT_EQ(ResultOf([this](auto callback) { LoadGameSave(0, callback); }), 0);
    EXPECT_EQ(System<GameWorldSystem>().CurrentTime(), start);
    EXPECT_EQ(System<GameWorldSystem>().GameWorldLevel(), 2);
    EXPECT_EQ(GameRuntimeData::Instance()->CurrentGameScreenPlayKey(), scenario);
}

TEST_F(NewGame, GoesOnWithoutWhatItCannotHave) {
    auto& choices = LocalSaveData::NewGame();
    choices.NewGameLineageUserRoleTraitList = {"酒量惊人"};
    choices.NewGameLineageEventScript = {"GainMoney:30"};
    auto friendOfOld = MakeShared<RoleSP>();
    friendOfOld->Key = "故人";
    choices.NewGameLineageXiaKeList = {friendOfOld};
    ConfigNewGameData();
    EXPECT_EQ(GameRuntimeData::Instance()->XiaKeMembers[1], friendOfOld);
    auto calls = Calls();
    EXPECT_THAT(calls, testing::Contains("GameScriptSystem.ExcuteGameScript(GainMoney:30, Normal)"));
    EXPECT_THAT(calls, testing::Contains("HallvarSystem.RestoreLocationInteraction(HallvarScene)"));
}

}  // namespace
}  // namespace Vellmoor
