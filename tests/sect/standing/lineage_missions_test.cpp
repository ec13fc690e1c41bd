// The goals of the real scenario.
#include "sect/standing/lineage_missions.h"

#include "game/records/game_runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "role/people.h"
#include "sect/hallvar_system.h"
#include "sect/records/lineage_mission_sp.h"

namespace Vellmoor {
namespace {

// Changes the purse, the members or the count of loads and compares the points that the lineage
// missions then give. Both score helpers update the missions before they add up, because the sum
// rests on what the update found. ScoreWith replaces the purse, so its calls don't build on each
// other.
class LineageMissions : public People {
  protected:
    static int ScoreAfterUpdate() {
        UpdateLineageMissionFinish();
        return GetSumLineageScore();
    }
    static int ScoreWith(int liang) {
        System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, liang);
        return ScoreAfterUpdate();
    }
};

TEST_F(LineageMissions, OfSeveralStepsCountTheLastOneThatIsDone) {
    AddLineageMission("富甲一方");
    // 3000 liang give 6 points, not 3 + 6: the highest step reached stands for those below it.
    EXPECT_EQ(ScoreWith(3000), 6);
    EXPECT_EQ(ScoreWith(1500), 3) << "it can be lost again";
    const auto& mission = *GameRuntimeData::Instance()->LineageMissionList[0];
    // With 1500 the first step is done, so the next one asks for 3000 and shows how far the purse
    // has come.
    auto next = GetMissionTargetAttribute(GetNextProgress(mission));
    EXPECT_EQ(next.target, 3000);
    EXPECT_EQ(next.current, 1500);
}

TEST_F(LineageMissions, GetTheStepsThatCameAfterTheGameBegan) {
    AddLineageMission("富甲一方");
    auto& steps = GameRuntimeData::Instance()->LineageMissionList[0]->ChildList;
    // Makes the mission look like one begun when it had a step less. The update has to put the
    // step back, or 3000 liang could not give 6.
    steps.Remove(steps[1]);
    EXPECT_EQ(ScoreWith(3000), 6);
}

TEST_F(LineageMissions, AreToldOnceAndOfOneWayOnlyHowFarItHasCome) {
    AddLineageMission("三友");
    AddLineageMission("富甲一方");
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 3000);
    for (const char* friendly : {"石敢", "陆九音"})
        GameRuntimeData::Instance()->XiaKeMembers.push_back(Make(friendly));
    // The members were put straight into the list and no update was asked for here, so
    // TakeReachedGoal finds the news itself. It tells one goal a call, in mission order, and of
    // the two money steps just the higher; an empty text means there is no more.
    for (const char* told : {"友·石敢", "友·陆九音", "富甲柳溪", ""}) EXPECT_EQ(TakeReachedGoal(), told);
    EXPECT_EQ(ScoreWith(0), 3 + 5);
    // Losing the money and winning it back restores the 6 points but makes no fresh news.
    EXPECT_EQ(ScoreWith(3000), 3 + 5 + 6);
    EXPECT_EQ(TakeReachedGoal(), "") << "he has heard it";
}

TEST_F(LineageMissions, CountEveryPartOfACollection) {
    AddLineageMission("三友");
    EXPECT_EQ(ScoreAfterUpdate(), 0);
    GameRuntimeData::Instance()->XiaKeMembers.push_back(Make("石敢"));
    GameRuntimeData::Instance()->XiaKeMembers.push_back(Make("陆九音"));
    // Here the parts are added, 3 and 5, unlike the steps of one way, and they count before the
    // collection is whole.
    EXPECT_EQ(ScoreAfterUpdate(), 3 + 5);
}

TEST_F(LineageMissions, CostPointsForGamesThatAreLoadedTooOften) {
    AddLineageMission("落子无悔");
    VellmoorGameSaveMgr::Instance().SetLoadGameSaveCount(9);
    EXPECT_EQ(ScoreAfterUpdate(), 0);
    VellmoorGameSaveMgr::Instance().SetLoadGameSaveCount(13);
    // The score may fall below zero: nine loads cost nothing, thirteen cost 3.
    EXPECT_EQ(ScoreAfterUpdate(), -3);
}

}  // namespace
}  // namespace Vellmoor
