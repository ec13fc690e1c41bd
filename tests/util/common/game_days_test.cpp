/*
 * Checks where game days, weeks and months begin. Days and weeks turn at five in the morning, so
 * earlier hours still count to the day or week before, while months turn at midnight.
 */
#include "util/common/game_days.h"

#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "util/common/mini.h"

namespace Vellmoor {
namespace {

TEST(GameDays, BeginAtFiveInTheMorning) {
    EXPECT_EQ(GameDays::GetTodayTime(DateTime::Of(2024, 3, 10, 4, 59)), DateTime::Of(2024, 3, 9, 5));
    EXPECT_EQ(GameDays::GetTodayTime(DateTime::Of(2024, 3, 10, 5)), DateTime::Of(2024, 3, 10, 5));
    // Going back a day crosses the month's end and lands on the leap day.
    EXPECT_EQ(GameDays::GetTodayTime(DateTime::Of(2024, 3, 1, 2)), DateTime::Of(2024, 2, 29, 5));
}

TEST(GameDays, WeeksBeginOnMondayMorning) {
    auto monday = DateTime::Of(2024, 3, 4, 5);
    EXPECT_EQ(GameDays::GetWeekBegin(monday), monday);
    EXPECT_EQ(GameDays::GetWeekBegin(DateTime::Of(2024, 3, 10, 12)), monday);     // Sunday
    EXPECT_EQ(GameDays::GetWeekBegin(DateTime::Of(2024, 3, 11, 4, 59)), monday);  // the night to Monday
    // At three o'clock the game day is still 29 February, yet the month is already March.
    EXPECT_EQ(GameDays::GetThisMonthTime(DateTime::Of(2024, 3, 1, 3)), DateTime::Of(2024, 3, 1));
    EXPECT_EQ(GameDays::GetThisMonthTime(DateTime::Of(2024, 2, 29, 3)), DateTime::Of(2024, 2, 1));
}

TEST(GameDays, FollowTheClock) {
    engine::TheClock().TakeByHand(DateTime::Of(2040, 1, 1, 12, 30, 5, 7));
    // The 7 milliseconds set above are cut off.
    EXPECT_EQ(GameDays::GetSecondsSince1970(), 2'209'033'805);
    EXPECT_TRUE(Mini::NowShort().ends_with(":05.007")) << Mini::NowShort();
    // There is no fixture here to clean up, so the test clears process-wide state itself.
    ClearProcessWide();
}

}  // namespace
}  // namespace Vellmoor
