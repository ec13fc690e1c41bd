// The sect's purse and its books.
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"

namespace Vellmoor {
namespace {

using namespace HallvarBook;

// Changes the sect's money and fame through HallvarSystem and compares the purse, the fame and the
// entries in HallvarBook with worked sums. A test first lets the sums change, then may book part
// of them under a reason, and what no reason covers is read back as the remainder. Period figures
// are read after MarkNowScore, which closes the running period. After writes the purse in the
// shared GameRuntimeData before it changes it, so its rows do not depend on one another.
class SectMoney : public RunningGame {
  protected:
    std::string After(const char* before, Sign sign, const char* amount) {
        auto run = GameRuntimeData::Instance();
        run->SetHallvarMoney(before);
        System<HallvarSystem>().ChangeHallvarMoney(sign, amount);
        return run->HallvarMoney();
    }
};

TEST_F(SectMoney, IsCountedInLiangAndWen) {
    struct Case {
        const char* before;
        Sign sign;
        const char *amount, *after;
    };
    // A hundred wen make a liang, and the wen carry their own sign: 3.20 less 0.50 is 2.70,
    // written as 3 liang and -30 wen. The part after the dot is a count, not a decimal fraction,
    // so 10.95 and 0.10 give 11 liang 5 wen, "11.5". A minus before the liang covers the wen too,
    // hence -5.30 becomes "-5.-30". A purse that can't be read counts as nothing.
    for (const auto& [before, sign, amount, after] : {Case{"3.20", Sign::Minus, "0.50", "3.-30"},
                                                      {"3.-30", Sign::Plus, "0.45", "3.15"},
                                                      {"10.95", Sign::Plus, "0.10", "11.5"},
                                                      {"3.0", Sign::Minus, "5", "-2.0"},
                                                      {"1.0", Sign::Becomes, "-0.30", "0.-30"},
                                                      {"1.0", Sign::Becomes, "-5.-30", "-5.-30"},
                                                      {"1.0", Sign::Becomes, "-5.30", "-5.-30"},
                                                      {"欠着", Sign::Plus, "2", "2.0"}})
        EXPECT_EQ(After(before, sign, amount), after) << before << TextOf(sign) << amount;

    // The amount is refused before the purse is touched. After throws before its return, so the
    // purse is read directly on the next line.
    EXPECT_THROW(After("7.5", Sign::Plus, "很多"), FormatError);
    EXPECT_EQ(GameRuntimeData::Instance()->HallvarMoney(), "7.5");
}

TEST_F(SectMoney, IsBookedInWholeLiang) {
    After("3.20", Sign::Minus, "0.50");
    After("3.20", Sign::Plus, "0.45");
    // Setting the purse is no income: it rises from 3.20 to 9 and the sum below stays 0.
    After("3.20", Sign::Becomes, "9");
    EXPECT_EQ(GetHallvarOutlay(SUM_OUTLAY, true), 0);
    EXPECT_EQ(GetHallvarInCome(SUM_IN_COME, true), 0);
    System<HallvarSystem>().ChangeHallvarMoney("-12.3");
    EXPECT_EQ(GetHallvarOutlay(SUM_OUTLAY, true), 12);
}

TEST_F(SectMoney, WithoutAReasonIsWhatNoBookExplains) {
    auto& sect = System<HallvarSystem>();
    sect.ChangeHallvarMoney(Sign::Minus, 9);
    AddHallvarOutlay(BUILD_OUTLAY, 9);
    AddHallvarOutlay(XIAKE_TANWU_OUTLAY, 2);  // it never came into the sect's purse
    sect.ChangeHallvarMoney(Sign::Minus, 5);
    MarkNowScore();
    // The purse lost 9 + 5 = 14 and the building explains 9, which leaves 5. Taking off the 2 as
    // well would give 3.
    EXPECT_EQ(GetOtherHallvarOutlay(true), 5);
    EXPECT_EQ(GetHallvarOutlay(SUM_OUTLAY, true), 0) << "a new period has begun";
    EXPECT_EQ(GetOtherHallvarOutlay(false), 0);
    MarkPreScore();
    EXPECT_EQ(GetOtherHallvarOutlay(false), 5);
}

TEST_F(SectMoney, ComesWithFameThatIsToldApart) {
    auto& sect = System<HallvarSystem>();
    auto win = [&](int fame) { sect.ChangeShengWang(Sign::Plus, fame, false); };
    win(5);  // before he left
    BeginRoadBook();
    win(9);
    win(3);
    AddFame(WORK_FAME, 3);  // by those who stayed
    EndRoadBook();
    sect.SetAfterRewardShengWang(2);
    sect.GrantAfterRewardShengWang(false);
    win(4);
    // The road brought 9 + 3 = 12, of which 3 were booked as work. The remainder below is the 4
    // won last; the 5 from before the road are not in it.
    EXPECT_EQ(GetFame(ROAD_FAME), 9);
    EXPECT_EQ(GetFame(WORK_FAME), 3);
    EXPECT_EQ(GetFame(HOUSE_FAME), 2);
    EXPECT_EQ(GetOtherFame(), 4);
}

TEST_F(SectMoney, FromTheRoadHasItsOwnLine) {
    auto& sect = System<HallvarSystem>();
    auto earn = [&](int liang) { sect.ChangeHallvarMoney(Sign::Plus, liang); };
    earn(20);  // sold before he left
    BeginRoadBook();
    earn(7);
    earn(30);
    AddHallvarInCome(WORK_IN_COME, 30);  // by those who stayed
    EndRoadBook();
    earn(4);
    MarkNowScore();
    // Again 7 + 30 - 30 = 7 for the road. The remainder is 20 + 7 + 4 = 31, so here the gain from
    // before the road does count.
    EXPECT_EQ(GetHallvarDataScore(ROAD_IN_COME), 7);
    EXPECT_EQ(GetOtherHallvarInCome(true), 31) << "which has it, too";

    BeginRoadBook();
    EndRoadBook();
    MarkNowScore();
    EXPECT_EQ(GetHallvarDataScore(ROAD_IN_COME), 0);
}

TEST_F(SectMoney, DoesNotBuyBackALevelOfFame) {
    auto& sect = System<HallvarSystem>();
    sect.ChangeShengWang(100000, true, false);
    int level = sect.GetShengWangLv();
    // Had the level not risen first, the last check could not show that it outlives the loss.
    EXPECT_GT(level, 1);
    sect.ChangeShengWang(Sign::Minus, 200000, false);
    EXPECT_EQ(sect.GetShengWang(), 0);
    EXPECT_EQ(sect.GetShengWangLv(), level);
}

}  // namespace
}  // namespace Vellmoor
