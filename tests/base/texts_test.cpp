/*
 * Pins down how values become text and how text becomes values: patterns, plain numbers, dates and
 * UTF-8. The checks compare single calls with fixed results. Writers are held to one exact form,
 * whereas the readers of numbers and dates must take the whole text or refuse it.
 */
#include <gtest/gtest.h>

#include "base/date_time.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {
namespace {

TEST(Format, FillsPatternsTheSameEverywhere) {
    struct Case {
        const char* pattern;
        Value value;
        const char* expected;
    };
    // A tie is rounded away from zero, so 2.25 gives 2.3. The sign is decided after rounding:
    // -0.04 becomes 0.0, and 0.2 takes the section for zero. If that third section is missing or
    // empty, the first one serves instead, so -0.2 gives +0.
    const Case cases[] = {
        {"{0}", 7, "7"},
        {"{0:00}", 7, "07"},
        {"{0:0.0}", 2.26, "2.3"},
        {"{0:0.0}", 2.25, "2.3"},
        {"{0:0.000}", 0.0004, "0.000"},
        {"{0:0.0}", -0.04, "0.0"},
        {"{0:n0}", 1234567, "1,234,567"},
        {"{0:N2}", -1234.5, "-1,234.50"},
        {"{0:D3}", 5, "005"},
        {"{0:D3}", -5, "-005"},
        {"{0:X2}", 10, "0A"},
        {"{0:x8}", -1, "ffffffff"},
        {"{0:P1}", 0.256, "25.6 %"},
        {"{0:F2}", 0.005, "0.01"},
        {"{0:E2}", 12345, "1.23E+004"},
        {"{0:+0;-0;0}", 3, "+3"},
        {"{0:+0;-0;0}", -3, "-3"},
        {"{0:+0;-0;无}", 0.2, "无"},
        {"{0:+0;-0}", -0.2, "+0"},
        {"{0:+0;-0;}", 0, "+0"},
        {"{0:#,##0.0#}", 1234567.891, "1,234,567.89"},
        {"{0:0%}", 0.5, "50%"},
        {"{0:#}", 0, ""},
        {"{0:0年}", 3, "3年"},
        {"{0,5}|", 42, "   42|"},
        {"{0,-3}|", "侠", "侠  |"},
        {"{{{0}}}", 1, "{1}"},
        {"{0:yyyy-MM-dd HH:mm:ss}", DateTime::Of(2024, 2, 29, 7, 5, 9), "2024-02-29 07:05:09"},
        {"{0:n0}", "text", "text"},
    };
    for (const auto& [pattern, value, expected] : cases)
        EXPECT_EQ(Format(pattern, {value}), expected) << pattern;
}

TEST(Format, FailsOnBrokenPatternsAndMissingArguments) {
    // One argument is passed, so {1} has nothing to stand for. The last pattern is well formed but
    // asks for a width beyond what is accepted.
    for (const char* pattern : {"{0} {1}", "{", "}", "{x}", "{0:Q3}", "{-1}", "{0,1000000000}"}) {
        EXPECT_THROW(Format(pattern, {7}), FormatError) << pattern;
    }
}

TEST(Numbers, PrintSevenOrFifteenDigits) {
    // A float gets seven digits, so 16777216 is rounded to 1.677722E+07; a double gets fifteen.
    // Numbers with more places before the point than that, or below 0.0001, are written with an
    // exponent.
    EXPECT_EQ(ToText(16777216.0f), "1.677722E+07");
    EXPECT_EQ(ToText(0.1f), "0.1");
    EXPECT_EQ(ToText(0.1 + 0.2), "0.3");
    EXPECT_EQ(ToText(1.0 / 3), "0.333333333333333");
    EXPECT_EQ(ToText(12345678901234567.0), "1.23456789012346E+16");
    EXPECT_EQ(ToText(1e15), "1E+15");
    EXPECT_EQ(ToText(999999999999999.0), "999999999999999");
    EXPECT_EQ(ToText(0.0001), "0.0001");
    EXPECT_EQ(ToText(0.00001), "1E-05");
    EXPECT_EQ(ToText(-120.5), "-120.5");
    EXPECT_EQ(ToText(-0.0), "0");
}

TEST(Numbers, RoundToTheEvenNeighbourAndTruncateSafely) {
    EXPECT_EQ(RoundHalfToEven(2.5), 2);
    EXPECT_EQ(RoundHalfToEven(3.5), 4);
    // 1.25 is exact in binary, so this is a real tie and the even 1.2 wins, whereas Format rounds
    // its 2.25 up to 2.3.
    EXPECT_EQ(RoundHalfToEven(1.25, 1), 1.2);
    EXPECT_EQ(TruncateToInt(-2.9), -2);
    EXPECT_EQ(TruncateToInt(std::nan("")), 0);
    EXPECT_EQ(TruncateToInt(1e300), INT32_MAX);
    EXPECT_EQ(TruncateToLong(-1e300), INT64_MIN);
}

TEST(Numbers, ParseTheWholeTextOrNothing) {
    EXPECT_EQ(ParseInt(" +42 "), 42);
    EXPECT_EQ(ParseInt("42a"), std::nullopt);
    // Too large for an int means no result here, not the limit that TruncateToInt gives.
    EXPECT_EQ(ParseInt("3000000000"), std::nullopt);
    EXPECT_EQ(ParseInt(""), std::nullopt);
    EXPECT_EQ(ParseReal("1.5e3"), 1500);
    EXPECT_EQ(ParseReal("nan"), std::nullopt);
}

TEST(DateTime, ReadsTheUsualForms) {
    DateTime date;
    for (const char* text : {"2024-02-29 07:05:09", " 2024/2/29 7:05:09", "2024年2月29日 07:05:09"}) {
        ASSERT_TRUE(DateTime::Read(text, date)) << text;
        EXPECT_EQ(date.ToText(), "2024-02-29 07:05:09") << text;
    }
    EXPECT_TRUE(DateTime::Read("0012-12-05", date));
    EXPECT_EQ(date, DateTime::Of(12, 12, 5));
    for (const char* text : {"", "2023-02-29", "2024-02-29 24:00", "today", "2024-02-29x"}) {
        EXPECT_FALSE(DateTime::Read(text, date)) << text;
    }
    // A reader that recursed for each character could run out of stack on this many spaces.
    EXPECT_TRUE(DateTime::Read("2024-02-29" + std::string(100'000, ' ') + "07:05", date));
}

TEST(DateTime, CountsOnOverMonthsAndWeeks) {
    auto friday = DateTime::Of(2024, 3, 1, 2);
    EXPECT_EQ((friday - std::chrono::hours(3)).ToText(), "2024-02-29 23:00:00");
    EXPECT_EQ(friday.DayOfWeek(), 5);
    EXPECT_EQ(friday.Date(), DateTime::Of(2024, 3, 1));
    EXPECT_EQ(friday - DateTime::Of(2024, 2, 29), std::chrono::hours(26));
}

TEST(Utf8, CountsAndCutsByCharacter) {
    EXPECT_EQ(CharacterCount("侠a客"), 3u);
    EXPECT_EQ(Characters("江湖夜雨", 1, 2), "湖夜");
    EXPECT_EQ(Characters("江湖", 5), "");
    EXPECT_EQ(Split("a,,b", ","), (std::vector<std::string>{"a", "", "b"}));
    // Empty text still has one part, an empty one.
    EXPECT_EQ(Split("", ","), std::vector<std::string>{""});
    EXPECT_EQ(Trim(" \t\u3000 侠 客\u00A0\n"), "侠 客");
    EXPECT_EQ(Trim("\u3000 "), "");
    EXPECT_EQ(FromUtf16(ToUtf16("侠𠮷x")), "侠𠮷x");
    // This character lies outside the basic plane, so UTF-16 needs a surrogate pair for it.
    EXPECT_EQ(ToUtf16("𠮷").size(), 2u);
    EXPECT_EQ(ToCodePoints("\xE4\xBE").size(), 2u);  // cut inside a character: each byte shows as broken
}

}  // namespace
}  // namespace Vellmoor
