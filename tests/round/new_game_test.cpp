// A new game of the real scenario: its world comes into being step by step, and is there when the program
// starts again.
#include "round/new_game.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/random.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/leader.h"
#include "game/parts_by_name.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "online/accounts/local_save_data.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/xiake_system.h"
#include "round/developers/run_as_text.h"
#include "round/game_over.h"
#include "round/passing_time.h"
#include "round/saved_rounds.h"
#include "round/settlement/settlement.h"
#include "script/effects/global_triggers.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "sect/records/faction_sp.h"
#include "sect/standing/hallvar_states.h"
#include "territory/economy/best_openings.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "work/worker_project_system.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

class NewGame : public RunningGame {
  protected:
    NewGame() {
        AddPartsByName();
        Choose();
    }
    // ConfigNewGameData uses the choices up, so whoever begins a second game in one test has to
    // call this again first.
    static void Choose() {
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
    // Dereferences without a check: call it only while the current scenario key is one that the
    // tables know.
    const GameScreenPlayConfig& Scenario() { return *GetCurrentGameScreenPlayConfig(); }
};

TEST_F(NewGame, ItsLeaderIsAsOldAsTheFaceThatThePlayerHasMade) {
    // Replaces the face set by Choose, and has to be there before the game is configured, when the
    // leader is made.
    LocalSaveData::NewGame().NewGameSelectLiHuiData = "E#0.5#C*14,D*8,1,1,1,1,1,0,0,0";
    ConfigNewGameData();
    EXPECT_GE(Leader()->Age, 58);
}

TEST_F(NewGame, FollowsItsScenario) {
    ConfigNewGameData();
    Errors();

    auto& run = *GameRuntimeData::Instance();
    EXPECT_EQ(run.HallvarNameA() + run.HallvarNameB(), "鹤鸣");
    // An assertion that ends the test, because the next lines read the first member.
    ASSERT_FALSE(run.XiaKeMembers.empty());
    // The leader's key is the mark [User] followed by family name and given name, here 李 and 青山.
    // The leader also comes first in the list.
    EXPECT_EQ(run.XiaKeMembers[0]->Key.Get(), "[User]李青山");
    EXPECT_EQ(run.XiaKeMembers[0]->HallvarPost.Get(), XiaKeHallvarPost::ZhangMen);
    EXPECT_EQ(run.XXMapLocationList.size(), Scenario().xxMapLocationConfig.size());
    EXPECT_EQ(run.FactionList.size(), Scenario().screenFactionConfig.size());
    EXPECT_EQ(run.FactionList[0]->FState, FactionState::Normal);
    EXPECT_EQ(LocalSaveData::NewGame().NewGameUserNameFirst, "") << "the choices are used up";
}

// He leaves for the road when the ten days begin: what they would earn is earned by others.
TEST_F(NewGame, CountsOnNoSilverFromTheLeadersHands) {
    ConfigNewGameData();
    EXPECT_EQ(BestOpening(Leader()).pay, 0);
}

TEST_F(NewGame, IsThereWhenTheProgramStartsAgain) {
    ConfigNewGameData();
    GameRuntimeData::Instance()->LastRunGameState = GameStatus::GuanLi;
    // Copied into strings of their own, since they are compared after the restart with what the
    // save brings back.
    auto start = std::string(Scenario().screenStartTime), scenario = std::string(Scenario().screenKey);
    EXPECT_EQ(ResultOf([](auto callback) { VellmoorGameSaveMgr::Instance().SaveGameDataLocal(0, callback); }),
              0);
    Restart();
    // The fixture's constructor did this for the first start only; after Restart the parts have to
    // be added again before the save is read.
    AddPartsByName();
    // Level 0 shows that nothing has survived the restart, so the 2 found after loading, which is
    // the GameLevel chosen, can only come from the save.
    EXPECT_EQ(System<GameWorldSystem>().GameWorldLevel(), 0);
    EXPECT_EQ(ResultOf([](auto callback) { LoadGameSave(0, callback); }), 0);
    EXPECT_EQ(System<GameWorldSystem>().CurrentTime(), start);
    EXPECT_EQ(System<GameWorldSystem>().GameWorldLevel(), 2);
    EXPECT_EQ(GameRuntimeData::Instance()->CurrentGameScreenPlayKey(), scenario);
}

// It was saved before there was a tower. The player finds its plan as everybody does, and the tower once.
TEST_F(NewGame, GetsWhatHasBeenAddedSinceItBegan) {
    ConfigNewGameData();
    auto& land = System<GameTerritorySystem>();
    constexpr char tower[] = "见江楼";
    // Kept before the place is removed from its group, as the measure for the one that loading has
    // to add.
    auto asItIsNow = land.GetTerritoryLocationMatchBuildEntityKey(tower);
    // Taking the tower out makes the running game look like one begun without it, and the saves
    // below are written in that condition.
    land.GetTerritoryLocationGroup(GameTerritorySystem::HOUSHAN_GROUP_KEY)
        ->TerritoryMapList.Remove(asItIsNow);
    RuntimeData::Instance()->LastRunGameState() = GameStatus::GuanLi;
    auto& saves = VellmoorGameSaveMgr::Instance();
    // The first load has to add the tower. The second reads a save that already has it and must
    // not add another, so the count is 1 both times.
    for (int times = 0; times < 2; ++times) {
        EXPECT_EQ(ResultOf([&](auto callback) { saves.SaveGameDataLocal(1, callback); }), 0);
        EXPECT_EQ(ResultOf([](auto callback) { LoadGameSave(1, callback); }), 0);
        // Asked for again after each load, so that the list of the game just loaded is counted and
        // not an earlier one.
        auto places =
            land.GetTerritoryLocationGroup(GameTerritorySystem::HOUSHAN_GROUP_KEY)->TerritoryMapList.Get();
        EXPECT_EQ(std::ranges::count_if(
                      places, [&](const auto& place) { return place->BuildEntityKey.Get() == tower; }),
                  1);
        auto added = land.GetTerritoryLocationMatchBuildEntityKey(tower);
        EXPECT_EQ(added->PropertyType.Get(), TerritoryPropertyType::Hallvar);
        EXPECT_EQ(added->CurrentBuildTeamKey.Get(), asItIsNow->CurrentBuildTeamKey.Get());
        // The tower is there but not shown yet. Its plan is to be found as an interaction at
        // another place, 鹤鸣殿.
        EXPECT_FALSE(added->EnableDisply());
        EXPECT_TRUE(land.GetTerritoryLocationMatchBuildEntityKey("鹤鸣殿")->GetInteractionMatchTableKey(
            "见江楼·旧图"));
    }
}

TEST_F(NewGame, HasNothingOfTheOnesBeforeIt) {
    std::string first;
    for (int round = 0; round < 4; ++round) {
        Choose();
        ClearGameRound();
        // The same seed right before each new game makes the random draws equal, so that a
        // difference can only come from what an earlier round left behind.
        SharedRandom().Seed(7);
        ConfigNewGameData();
        ConfigGuanLi();
        auto begun = RunAsText();
        // Game 0 sets the measure and is compared with itself; the games 1 to 3 are the real test.
        if (round == 0) first = begun;
        EXPECT_EQ(Difference(first, begun), "") << "in game " << round;

        // Three days, some money and a flag leave traces of different kinds. Without them the next
        // round would have nothing to inherit, and the comparison would prove little.
        for (int day = 0; day < 3; ++day) {
            auto passing = engine::StartRoutine(LiveToday());
            PassUntil([&] { return !passing.IsRunning(); });
            BeginNextDay();
        }
        System<HallvarSystem>().ChangeHallvarMoney(Sign::Plus, 500);
        System<GameScriptSystem>().ExcuteGameScript("AddGameFlagNormal:旧事,3");
    }
    Errors();
}

TEST_F(NewGame, TakesThePlaceOfTheOldOneOnlyWithALeader) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    EXPECT_EQ(ResultOf([&](auto callback) { saves.SaveGameDataLocal(2, callback); }), 0);
    auto& choices = LocalSaveData::NewGame();
    // Puts a template without an entry in place and keeps the good one for the second attempt.
    auto known = std::exchange(choices.NewGameLineageUserRoleTemplate, "无名之辈");
    EXPECT_THROW(ConfigNewGameData(), Error);
    // Gives a removal of the saves that was begun too early the time to show itself.
    Pass(1);
    EXPECT_TRUE(saves.HasGameSaveSummary());

    choices.NewGameLineageUserRoleTemplate = known;
    GameRuntimeData::Instance()->Clear();
    ConfigNewGameData();
    // After a successful start the saves go, though not necessarily at once, hence the waiting.
    PassUntil([&] { return !saves.HasGameSaveSummary(); });
    EXPECT_FALSE(saves.HasGameSaveSummary());
    Errors();
}

TEST_F(NewGame, GoesOnWithoutWhatItCannotHave) {
    auto& choices = LocalSaveData::NewGame();
    choices.NewGameLineageUserRoleTraitList = {"酒量惊人"};
    // A command that does not exist must not stop the new game; the checks below show that it
    // still gets its members and its calendar.
    choices.NewGameLineageEventScript = {"没有这个命令:30"};
    auto friendOfOld = MakeShared<RoleSP>();
    friendOfOld->Key = "故人";
    choices.NewGameLineageXiaKeList = {friendOfOld};
    ConfigNewGameData();
    // The very role object that was chosen joins the members, not one made anew from its key.
    EXPECT_TRUE(GameRuntimeData::Instance()->XiaKeMembers.Contains(friendOfOld));
    EXPECT_GT(GameYear(), 0);
    Errors();
}

TEST_F(NewGame, LetsThePeopleOfItsStoriesBeMet) {
    ConfigNewGameData();
    // Each is somewhere else now and then.
    std::set<std::string> missing{"和守观人说话", "和石敢喝酒", "听陆九音弹琴", "拜访秋庄主"};
    // Each talk has to turn up once within 36 rounds, not all of them together: those found are
    // struck off, and the loop ends early when none is missing. On failure the set names the ones
    // never met.
    for (int xun = 0; xun < 36 && !missing.empty(); ++xun) {
        ConfigGuanLi();
        std::erase_if(missing, [](const auto& talk) { return GetInteractionMatchTableKey(talk) != nullptr; });
    }
    EXPECT_THAT(missing, testing::IsEmpty());

    System<GameScriptSystem>().ExcuteGameScript("AddNPCToMember:石敢");
    auto friendOfOurs = System<XiaKeSystem>().GetGlobalXiaKeForKey("石敢", false);
    // Each ConfigGuanLi hands out the guests anew. Somebody who has joined must not be drawn among
    // them again, so his state is looked at after every round.
    for (int xun = 0; xun < 12; ++xun) {
        ConfigGuanLi();
        EXPECT_EQ(friendOfOurs->RoleDriveStateValue, RoleDriveState::UserXiaKe) << "he is no guest any more";
    }
    Errors();
}

TEST_F(NewGame, LetsSomebodyBeMetWhoIsOlderThanHisPlace) {
    ConfigNewGameData();
    auto chief = System<XiaKeSystem>().GetGlobalXiaKeForKey("乌啸川", false);
    // Without a state machine there is no interaction for him, as the next line makes sure. The
    // script that changes his state has to cope with the missing one, and then he can be met.
    chief->RoleStateMachine = Shared<RoleStateMachineSP>();  // as in saves from before he had one
    EXPECT_EQ(GetInteractionMatchTableKey("桥头的寨主"), nullptr);
    System<GameScriptSystem>().ExcuteGameScript("ChangeRoleDriveState:InteractionNPC@乌啸川");
    EXPECT_NE(GetInteractionMatchTableKey("桥头的寨主"), nullptr);
    Errors();
}

TEST_F(NewGame, OwesNothingToTheOneBefore) {
    GainHallvarState("同仇敌忾");
    auto swordplay = [] {
        return AllTriggers().AllHallvarStateTriggerMachine().GetTriggersSumInt("TRGT1roleBaseAttrAdd", 0,
                                                                               "外功", 1);
    };
    // Ends the test if the state has no effect to begin with; the 0 expected after clearing would
    // then prove nothing.
    ASSERT_EQ(swordplay(), 1);
    ClearGameRound();
    // Both are needed for the round to be over here: the records of the round and what the game
    // systems hold.
    game().GameSystemClear();
    EXPECT_EQ(swordplay(), 0);
    EXPECT_THAT(AllTriggers().ExportGlobalTriggerMachineAboutXiaKe(), testing::IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
