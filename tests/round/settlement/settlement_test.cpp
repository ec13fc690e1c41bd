// What ten days cost the sect, and what its people get.
#include "round/settlement/settlement.h"

#include "online/accounts/local_save_data.h"
#include "role/condition/execution_points.h"
#include "role/identity/identity.h"
#include "role/purse/personal_money.h"
#include "role/purse/wage.h"
#include "role/records/role_soldier_group_sp.h"
#include "role/soldiers/soldier_groups.h"
#include "round/new_game.h"
#include "round/passing_time.h"
#include "script/flags/game_record_system.h"
#include "sect/money/hallvar_books.h"
#include "territory/economy/location_services.h"
#include "territory/land.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

// Settles a sect's ten days and reads the result back from its purse, its people and its books.
// The fixture only sets the starting date; each test arranges what there is to pay before it calls
// ConfigGuanLi or ConfigXingXiaRoundLogic. The last test plays the days between two calls of
// ConfigGuanLi and checks that purse and books agree.
class Settlement : public Land {
  protected:
    Settlement() { System<GameWorldSystem>().SetGameStartTime(1, 3, 11); }
};

TEST_F(Settlement, PaysTheFamiliesOfTheDead) {
    GameRuntimeData::Instance()->SetHallvarShengWangLevel(3);
    auto captain = AddMember("队长");
    XiaKeExtension::AddSoldierGroup(*captain, 1, 1, 6);
    XiaKeExtension::ChangeDeadCount(*XiaKeExtension::GetSoldierGroups(*captain)[0], 4);
    ASSERT_EQ(XiaKeExtension::GetSoliderGroupDeadCount(*captain), 4);

    ConfigGuanLi();
    // The payment and the number of the dead are booked apart and read by two functions.
    // Afterwards the group counts six living, the number it was made with.
    EXPECT_EQ(GetHallvarDataScore(HallvarBook::WAIMEN_DEAD_OUTLAY), 53);
    EXPECT_EQ(XiaKeExtension::GetSoliderGroupLiveCount(*captain), 6);
    EXPECT_EQ(GetHallvarOtherScore(HallvarBook::WAIMEN_DEAD_COUNT), 4);
    Errors();
}

TEST_F(Settlement, PaysWagesBeforeTheNextTenDays) {
    Sect().ChangeHallvarMoney(Sign::Becomes, 20);
    auto first = AddMember("甲"), second = AddMember("乙");
    XiaKeExtension::SetWage(*first, {3, 50});
    XiaKeExtension::SetWage(*second, {2, 70});
    XiaKeExtension::SetCanDoInteraction(*second, false);

    ConfigXingXiaRoundLogic();
    // Only whole liang leave the sect's purse: 3 + 2 = 5, so 20 becomes 15. The members still get
    // their 50 and 70 on top.
    EXPECT_EQ(Sect().GetHallvarMoney(), (Money{15, 0})) << "the small change isn't charged";
    EXPECT_EQ(XiaKeExtension::GetPersonalMoney(*first), (Money{3, 50}));
    EXPECT_EQ(XiaKeExtension::GetPersonalMoney(*second), (Money{2, 70}));
    EXPECT_TRUE(XiaKeExtension::CanDoInteraction(*second));
    EXPECT_EQ(GetHallvarOutlay(HallvarBook::XIAKE_WAGE_OUTLAY, true), 5);
}

TEST_F(Settlement, IsTalkedAboutOnlyWhileWagesAreOwed) {
    XiaKeExtension::SetWage(*AddMember("甲"), {5, 0});
    // The poor round comes first, so the rich one also shows that the flag is taken away again.
    for (int purse : {3, 90}) {
        Sect().ChangeHallvarMoney(Sign::Becomes, purse);
        ConfigXingXiaRoundLogic();
        EXPECT_EQ(System<GameRecordSystem>().GameFlags().HasGameFlagKey("近事·欠俸"), purse < 5) << purse;
    }
}

TEST_F(Settlement, BooksEveryLiang) {
    LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = "游侠出身";
    ConfigNewGameData();
    ConfigGuanLi();
    // Read after the first settlement, so the difference below covers just what comes and goes
    // until the second.
    int before = Sect().GetHallvarMoney().liang;

    auto lessons = Work().GetWorkeProject("带早课", *At("讲武堂"));
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    for (size_t i = 0; i < 2; ++i) Work().AddWorkerToWorkProject(lessons, *members.at(i));
    CollectResources(*At("柳溪茶馆"));
    ConfigXingXiaRoundLogic();
    // Today is lived before another day is begun, and the last day is looked for only after a day
    // is lived. So the last one is lived through, too, and none is begun after it.
    auto days = engine::StartRoutine([]() -> engine::Routine {
        co_await LiveToday();
        for (; !IsLastDayOfXun(); co_await LiveToday()) BeginNextDay();
    }());
    // At most 5000 steps of 0.03, 150 in all, so that days which never end can't hang the test.
    for (int frame = 0; frame < 5000 && days.IsRunning(); ++frame) Pass(0.03f);
    EndXun();
    ConfigGuanLi();

    EXPECT_EQ(System<GameWorldSystem>().CurrentTimeChineseString(), "1年3月11日");
    EXPECT_EQ(Sect().GetHallvarMoney().liang - before,
              GetHallvarDataScore(HallvarBook::SUM_IN_COME) - GetHallvarDataScore(HallvarBook::SUM_OUTLAY));
    EXPECT_GT(GetHallvarDataScore(HallvarBook::XIAKE_WAGE_OUTLAY), 0);
    EXPECT_GT(members.at(0)->ContributionValue + members.at(1)->ContributionValue, 0) << "to their credit";
    EXPECT_EQ(members.at(2)->ContributionValue, 0) << "he had no duty";
    Errors();
}

}  // namespace
}  // namespace Vellmoor
