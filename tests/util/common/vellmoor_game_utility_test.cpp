/*
 * Checks helpers for script arithmetic, shuffling, the game's calendar and the names of its hours.
 * The calendar has months of thirty days and keeps dates as "year/month/day", where a zero stands
 * for the last day or month of the unit before. Only the Chinese form turns such zeros back into
 * 30 or 12.
 */
#include "util/common/vellmoor_game_utility.h"

#include <gtest/gtest.h>

#include <map>

#include "base/errors.h"

namespace Vellmoor::VellmoorGameUtility {
namespace {

TEST(GameUtility, ReckonsByTheSignOfAScript) {
    EXPECT_EQ(ChangeNumber(5, Sign::Plus, 3), 8);
    EXPECT_EQ(ChangeNumber(5, Sign::Minus, 3), 2);
    EXPECT_EQ(ChangeNumber(5, Sign::Becomes, 3), 3);
    EXPECT_EQ(ChangeNumber(5, Sign::Times, 3), 15);
    // The product of 4,000,000,000 does not fit into 32 bits and is held at the maximum.
    EXPECT_EQ(ChangeNumber(2'000'000'000, Sign::Times, 2), INT32_MAX);
    EXPECT_EQ(ChangeNumber(1.5f, Sign::Times, 2.f), 3.f);
    // Positive numbers carry a plus, zero carries no sign.
    EXPECT_EQ(StringNumber(0) + StringNumber(3) + StringNumber(-2) + StringNumber(0.5f), "0+3-2+0.5");
    EXPECT_TRUE(IsMemeoryDataTag("钱[$Money]"));
    EXPECT_FALSE(IsMemeoryDataTag("[Money]"));
}

TEST(GameUtility, ShufflesEvenly) {
    std::map<std::vector<int>, int> orders;
    for (int i = 0; i < 6000; ++i) ++orders[GetRandomList(std::vector{1, 2, 3})];
    EXPECT_EQ(orders.size(), 6u);
    for (const auto& [order, count] : orders) EXPECT_NEAR(count, 1000, 200);
    EXPECT_TRUE(GetRandomList(std::vector<int>()).empty());
}

TEST(GameUtility, CountsDaysInMonthsOfThirty) {
    // Day 1 + 29 is day 30, written as day 0 of month 2; one day more gives day 1.
    EXPECT_EQ(ComputerTimeAfterDay("1/1/1", 29), "1/2/0");
    EXPECT_EQ(ComputerTimeAfterDay("1/1/1", 30), "1/2/1");
    EXPECT_EQ(ComputerTimeAfterDay("1/12/1", 0), "2/0/1");
    // The last valid day itself still counts.
    EXPECT_TRUE(CheackTimeBeforeInvalidTime("1/2/3", "1/2/3"));
    EXPECT_FALSE(CheackTimeBeforeInvalidTime("1/2/3", "1/2/2"));
    EXPECT_EQ(TimeInfoFormatToChinese("3/4/5"), "3年4月5日");
    // Month 0 of year 3 is month 12 of year 2.
    EXPECT_EQ(TimeInfoFormatToChinese("3/0/21"), "2年12月21日");
    EXPECT_EQ(TimeInfoFormatToChinese("1/2/0"), "1年1月30日");
    EXPECT_EQ(TimeInfoFormatToChinese("3/4"), "3/4");
    EXPECT_THROW(ComputerTimeAfterDay("春", 1), FormatError);
}

TEST(GameUtility, NamesTheHoursOfTheDay) {
    // The numbers run against the day: 14 is its first hour, 卯初, and 0 its last, 戌初.
    EXPECT_EQ(AncientTimeChinese(7), "卯.辰.巳.<color=#FFD797>午正</color>.未.申.酉.戌");
    EXPECT_EQ(AncientTimeChinese(0), "卯.辰.巳.午.未.申.酉.<color=#FFD797>戌初</color>");
    EXPECT_EQ(AncientTimeChinese(14), "<color=#FFD797>卯初</color>.辰.巳.午.未.申.酉.戌");
    EXPECT_EQ(AncientTimeChinese(-1) + AncientTimeChinese(15), "未知未知");
    EXPECT_EQ(AncientTimeSingleChinese(15), "");
    EXPECT_EQ(AncientTimePaseChinese(3), "一个半");
    // Here a number out of range throws, while the functions above return a text.
    EXPECT_THROW(AncientTimePaseChinese(16), IndexError);
}

}  // namespace
}  // namespace Vellmoor::VellmoorGameUtility
