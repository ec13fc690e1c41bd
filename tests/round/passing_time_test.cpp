/*
 * Follows the calendar from the numbers of a day up to whole stretches of ten days, called xun.
 * The plain functions are tried with a table, the world's clock by setting a date and moving it
 * on, and the daily routine by running LiveToday to its end. A day has two steps that must
 * alternate: it is lived, and then BeginNextDay, or EndXun on the last day of a xun, moves the
 * date on.
 */
#include "round/passing_time.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "script/delayed_scripts.h"
#include "territory/records/building_plan_sp.h"
#include "world/calendar.h"
#include "world/game_world_system.h"
#include "world/world_messages.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

TEST(Xun, AreTenDaysOfAMonth) {
    struct Case {
        int day, xun, lastDay;
    };
    // Days outside 1 to 30 are answered as well: below 1 they count as the first xun, ending on
    // day 10, and above 30 the xun is 1 and the day is its own end, so 35 gives 35.
    for (auto [day, xun, lastDay] : {Case{-3, 1, 10},
                                     {0, 1, 10},
                                     {1, 1, 10},
                                     {10, 1, 10},
                                     {11, 2, 20},
                                     {20, 2, 20},
                                     {21, 3, 30},
                                     {30, 3, 30},
                                     {31, 1, 31},
                                     {35, 1, 35}}) {
        EXPECT_EQ(GetDayToXun(day), xun) << day;
        EXPECT_EQ(GetEndDayMatchStartDay(day), lastDay) << day;
    }
}

class Calendar : public RunningGame, public Listener {
  protected:
    Calendar() { Listen(this, &Calendar::OnTimeChange); }
    void OnTimeChange(const GameWorldTimeChange& change) { changes.emplace_back(change.unit, change.count); }
    // Everybody's day takes a few frames.
    void Live() {
        auto day = engine::StartRoutine(LiveToday());
        for (int frame = 0; frame < 1000 && day.IsRunning(); ++frame) Pass(0.03f);
        EXPECT_FALSE(day.Error());
    }

    std::vector<std::pair<WorldTime, int>> changes;
};

TEST_F(Calendar, GoesFromYearToYear) {
    auto& world = System<GameWorldSystem>();
    world.SetGameStartTime(1, 12, 30);
    world.MonthPass(1);
    // Passing a month goes to its first day and does not carry into the year; only YearPass turns
    // month 13 into the first month of year 2.
    EXPECT_EQ(world.CurrentTime(), "1/13/1");  // until the year is over, too
    world.YearPass(1);
    EXPECT_THAT(changes, ElementsAre(std::pair(WorldTime::Month, 1), std::pair(WorldTime::Year, 1)));
    EXPECT_EQ(world.CurrentTime(), "2/1/1");
    // All months have 30 days. One day before 2/1/1 is 1/12/30, so 12 days before is 1/12/19; 45
    // days are one month and 15 days, which gives 1/11/16.
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(12), "1/12/19");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(45), "1/11/16");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(360), "1/1/1");

    world.DayPass(4);
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(4), "2/1/1");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(5), "1/12/30");
    EXPECT_EQ(GameDay(), 5);
}

TEST_F(Calendar, LetsDaysPassUntilTheXunEnds) {
    auto& world = System<GameWorldSystem>();
    struct Case {
        int month, day;
        const char *lastDay, *nextDay;
        // The counter runs on from case to case although the date is set anew. It rises at the
        // ends of day 10 and day 20, but not in the two cases that end a month.
        int xuns;  // counted so far
    };
    for (const auto& [month, day, lastDay, nextDay, xuns] : {
             Case{3, 8, "1/3/10", "1/3/11", 1},
             {3, 19, "1/3/20", "1/3/21", 2},
             {3, 28, "1/3/30", "1/4/1", 2},
             {12, 29, "1/12/30", "2/1/1", 2},
         }) {
        world.SetCurrentGameTime(1, month, day);
        // Today is lived before the end is asked for, so the last day is lived too. From 3/8 the
        // days 8, 9 and 10 are lived and the date moves twice.
        for (Live(); !IsLastDayOfXun(); Live()) BeginNextDay();
        EXPECT_EQ(world.CurrentTime(), lastDay);
        EndXun();
        EXPECT_EQ(world.CurrentTime(), nextDay);
        EXPECT_EQ(world.XunCounter(), xuns);
    }
}

// Whoever closes the game after a day was lived finds it so.
TEST_F(Calendar, WorksOnEachOfTenDaysOnce) {
    auto work = MakeShared<BuildingPlanSP>();
    // One more than the ten days worked, so the plan is never finished during the test and one day
    // is left at the end.
    work->BuildTimes = 11;
    GameRuntimeData::Instance()->CurrentBuildPlanList.push_back(work);
    System<GameWorldSystem>().SetCurrentGameTime(1, 3, 1);
    for (int day = 1; day <= 10; ++day) {
        EXPECT_FALSE(IsTodayLived());
        Live();
        // A second run on the same day must do no work: after day 3 there are 8 days left, not 5.
        Live();
        EXPECT_EQ(work->BuildTimes, 11 - day);
        IsLastDayOfXun() ? EndXun() : BeginNextDay();
    }
    EXPECT_EQ(System<GameWorldSystem>().CurrentTime(), "1/3/11");
    EXPECT_FALSE(IsTodayLived());
}

}  // namespace
}  // namespace Vellmoor
