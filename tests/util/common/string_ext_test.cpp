/*
 * Checks text formatting, blank detection, number and time output, user names, and the small
 * helpers for maps, Beijing time, guards and radices. Most tests compare exact text, so a change
 * in rounding, padding or sign shows at once. Bad input is covered beside good input, since some
 * helpers throw and others fall back to a value.
 */
#include "util/common/string_ext.h"

#include <gtest/gtest.h>

#include <thread>

#include "util/common/ext.h"
#include "util/common/mini.h"

namespace Vellmoor {
namespace {

using namespace std::chrono_literals;

TEST(StringExt, FillsFormatsOnlyWhenThereAreValues) {
    EXPECT_EQ(StringExt::f("{0:00}|{1:0.0}|{2:n0}|{3:D3}|{4:X2}", 7, 2.26, 1234567, 5, 10),
              "07|2.3|1,234,567|005|0A");
    // Without values the text is returned as it stands; with a value the same lone brace is a
    // format error.
    EXPECT_EQ(StringExt::f("a{b"), "a{b");
    EXPECT_EQ(StringExt::Eat("{0}{1}", Values{"a", 1}), "a1");
    EXPECT_THROW(StringExt::f("a{b", 1), FormatError);
    EXPECT_THROW(StringExt::f("{0}{1}", 1), FormatError);
}

TEST(StringExt, NumbersEachThreadOnce) {
    auto here = StringExt::EatWithTID("满 {0}", 1);
    EXPECT_TRUE(here.starts_with("满 1 @"));
    EXPECT_EQ(StringExt::EatWithTID("满 {0}", 1), here);
    // Joined at once, because the thread uses `here` by reference.
    std::thread([&] { EXPECT_NE(StringExt::EatWithTID("满 {0}", 1), here); }).join();
}

TEST(StringExt, SeesThroughBlanksOfEveryKind) {
    for (const char* text : {"", " \t", "\u3000", "\r\n\u00A0"})
        EXPECT_TRUE(StringExt::InVisible(text)) << text;
    EXPECT_TRUE(StringExt::Visible(" 侠"));
    // Counts UTF-16 units: 侠 takes one, while 𠮷 lies beyond U+FFFF and takes two.
    EXPECT_EQ(StringExt::SafeLength("侠𠮷"), 3u);
    EXPECT_TRUE(StringExt::IsAllEngSmallLetters(""));
    EXPECT_FALSE(StringExt::IsAllEngSmallLetters("abCd"));
    // Marks go from both ends, however many there are, but the blank behind them stays.
    EXPECT_EQ(StringExt::TrimUnicodeBOM("\uFEFF\uFEFF a\uFEFF"), " a");
}

TEST(StringExt, WritesBytesSizesAndTimes) {
    EXPECT_EQ(StringExt::ToHex("\x0A\xFF", false), "0aff");
    EXPECT_EQ(StringExt::ToHex("\x0A\xFF", true), "0AFF");
    // The highest byte comes first.
    EXPECT_EQ(IntExtensions::ToBytes4(0x01020304), "\1\2\3\4");
    EXPECT_EQ(StringExt::ToM(1'572'864), 1.5f);
    // 10,000 ticks make a millisecond, so 12345 ticks are 1.2345 ms.
    EXPECT_EQ(StringExt::TicksToMS(12345), "1.2345");
    EXPECT_EQ(StringExt::TicksToMSWithSign(0), "+0.0000");
    EXPECT_EQ(StringExt::TicksToMSWithSign(-12345), "-1.2345");
    // MB is the largest unit, so 5 GB are written as 5120.0MB. Negative sizes stay in bytes.
    const std::pair<int64_t, const char*> sizes[] = {
        {-5, "-5B"}, {1023, "1023B"}, {1536, "1.5KB"}, {1048576, "1.0MB"}, {5'368'709'120, "5120.0MB"}};
    for (auto [bytes, text] : sizes) EXPECT_EQ(StringExt::ToMBKBB(bytes), text);
}

TEST(StringExt, WritesSpansOfTimeWithoutTheirEmptyParts) {
    auto long_ = 26h + 3min + 4500ms;
    EXPECT_EQ(StringExt::FormatTimeSpanShort(long_), "1天02小时03分4.500秒");
    // Without milliseconds the 4.5 seconds are cut to 4, not rounded.
    EXPECT_EQ(StringExt::FormatTimeSpanShort(long_, false), "1天02小时03分4秒");
    EXPECT_EQ(StringExt::FormatTimeSpanShort(90min), "01小时30分");
    // When no part is left, zero seconds are still written, so the text does not come out empty;
    // negative spans end the same way.
    EXPECT_EQ(StringExt::FormatTimeSpanShort(500ms, false), "0秒");
    EXPECT_EQ(StringExt::FormatTimeSpanShort(-5h), "0秒");
}

TEST(StringExtensions, ReadNumbersOrFallBack) {
    EXPECT_EQ(StringExtensions::ToInt32(" 42 "), 42);
    // Too large for 32 bits, so it falls back to 0 instead of wrapping.
    EXPECT_EQ(StringExtensions::ToInt32("3000000000"), 0);
    EXPECT_EQ(StringExtensions::SafeToInt32("12x", 7), 7);
}

TEST(KTStrExt2, AcceptsOnlyOrderlyUserNames) {
    // The last name has exactly 20 characters, the longest allowed; the list below has one of 21.
    for (const char* name : {"abc", "a.b_c", "abc-", "01234567890123456789"}) {
        EXPECT_TRUE(KTStrExt2::IsValidUserName(name)) << name;
    }
    for (const char* name : {"", "ab", "012345678901234567890", "a..b", ".ab", "a b", "侠客行", "abc\n"}) {
        EXPECT_FALSE(KTStrExt2::IsValidUserName(name)) << name;
    }
}

TEST(Ext, MakesAValueOnceForAKey) {
    std::map<std::string, size_t> lengths;
    int made = 0;
    auto length = [&](const std::string& key) { return ++made, key.size(); };
    EXPECT_EQ(Ext::GetOrAdd(lengths, "abc", length), 3u);
    EXPECT_EQ(Ext::GetOrAdd(lengths, "abc", length), 3u);
    EXPECT_EQ(made, 1);
    // A maker that throws must not leave a half-made entry behind for its key.
    EXPECT_THROW(Ext::GetOrAdd(lengths, "x", []() -> size_t { throw Error("no"); }), Error);
    EXPECT_FALSE(lengths.contains("x"));
}

TEST(Ext, ComparesAsSetsAndRefusesRepeatedKeys) {
    EXPECT_TRUE(Ext::SafeSetEquals(std::vector{1, 1, 2}, std::vector{2, 1}));
    EXPECT_FALSE(Ext::SafeSetEquals(std::vector{1, 3}, std::vector{1, 2}));
    std::vector<std::pair<int, int>> pairs{{2, 1}, {1, 1}};
    EXPECT_EQ(CollectionExtensions::SafeToDict(pairs).size(), 2u);
    pairs.push_back({2, 5});
    EXPECT_THROW(CollectionExtensions::SafeToDict(pairs), IndexError);
}

TEST(Ext, TellsTheTimeInBeijing) {
    // Beijing is eight hours ahead of UTC, so 16:30 becomes 00:30 of the next day, here the leap
    // day.
    EXPECT_EQ(Ext::ToBJString(DateTime::Of(2024, 2, 28, 16, 30), "yyyy-MMdd HH:mm"), "2024-0229 00:30");
    EXPECT_EQ(Ext::ToBJString(DateTime(), "HH:mm"), "NULL");
    // Eight more hours would pass the end of the year 9999.
    EXPECT_THROW(Ext::ToBJString(DateTime::Of(9999, 12, 31, 23, 59, 59), "HH:mm"), IndexError);
    EXPECT_EQ(Ext::TotalMS(-1500us), -1);
}

TEST(Mini, GuardsWithTheCallersMessage) {
    try {
        Mini::ThrowNullIf(std::function<void()>(), "onTickDelegate 不能为null");
        // Reached only if nothing was thrown.
        FAIL();
    } catch (const Mini::KTNullReferenceException& error) {
        EXPECT_STREQ(error.what(), "onTickDelegate 不能为null");
    }
    EXPECT_THROW(Mini::ThrowIfFalse(false, "x"), Error);
    EXPECT_THROW(Mini::ThrowIfTrue(true, "x"), Error);
    Mini::ThrowIfFalse(true, "x");
    // An int is no std::exception, so the helper has to catch any type.
    Mini::EatException([] { throw 1; });
}

TEST(Mini, WritesNumbersInWideRadices) {
    EXPECT_EQ(Mini::ToHexG(0, 62), "0");
    EXPECT_EQ(Mini::ToHexG(61, 62), "z");
    // Radices above 62 are taken as 62, since the digits 0-9, A-Z and a-z give no more.
    EXPECT_EQ(Mini::ToHexG(62, 99), "10");
    EXPECT_EQ(Mini::ToHexG(255, 16), "FF");
    // Radix 2 is not used either; the number comes out in decimal.
    EXPECT_EQ(Mini::ToHexG(13, 2), "13");
    EXPECT_EQ(Mini::ToHexG(UINT64_MAX, 62), "LygHa16AHYF");
}

}  // namespace
}  // namespace Vellmoor
