/*
 * Checks cutting, colouring and masking of texts, one-decimal numbers, and dates written in
 * Chinese. Lengths are counted in characters and not in UTF-8 bytes, which is why many samples are
 * Chinese. Lengths that make no sense throw IndexError, whereas an address that cannot be masked
 * gives an empty text.
 */
#include "util/common/text_tools.h"

#include <gtest/gtest.h>

#include "base/errors.h"
#include "util/common/calendar_texts.h"

namespace Vellmoor {
namespace {

using namespace TextTools;
using namespace CalendarTexts;
using Lines = std::vector<std::string>;

TEST(TextTools, CutIntoLinesByCharacter) {
    EXPECT_EQ(StringToMultiLine("江湖夜雨", 2), "江湖\n夜雨");
    EXPECT_EQ(StringToMultiLine("江湖夜", 3), "江湖夜");
    EXPECT_EQ(StringToMultiLine("", 3), "");
    // Blanks at both ends, the wide U+3000 included, are removed before cutting, so they do not
    // use up a place in a line.
    EXPECT_EQ(SplitLength("\u3000江湖夜 ", 2), (Lines{"江湖", "夜"}));
    EXPECT_EQ(SplitLength(" ", 2), Lines());
    EXPECT_EQ(ToVertical("江湖"), "江\n湖\n");
    for (int length : {0, -1}) {
        EXPECT_THROW(StringToMultiLine("江湖", length), IndexError);
        EXPECT_THROW(SplitLength("江湖", length), IndexError);
    }
}

TEST(TextTools, ReadLinesWithAnyBreak) {
    // \r\n counts as one break, \n\n leaves an empty line between, and a break at the very end
    // opens no further line.
    EXPECT_EQ(SplitToLines("a\r\nb\n\nc\rd\n"), (Lines{"a", "b", "", "c", "d"}));
    EXPECT_EQ(SplitToLines(""), Lines());
    EXPECT_EQ(SplitToLines("\r\n"), Lines{""});
}

TEST(TextTools, ColourAndMask) {
    EXPECT_EQ(ColorText("x", "#FF0000", true), "<color=#FF0000>x</color>");
    EXPECT_EQ(ColorText("x", "#FF0000", false), "x");
    EXPECT_EQ(StringWithColorTag("[[red:朱]]与[[yellow:金]]"),
              "<color='red'>朱</color>与<color=#DF6A00FF>金</color>");
    // Keeps 3 characters and masks the next 4. In the line below 3 + 4 exceeds the 4 characters
    // there are, which throws.
    EXPECT_EQ(ReplaceWithSpecialChar("13812345678", 3, 4, "*"), "138****5678");
    EXPECT_THROW(ReplaceWithSpecialChar("1381", 3, 4, "*"), IndexError);
    // Up to two characters before the @ are masked whole; longer names keep their first two. No
    // name, a name that is not valid UTF-8, or no @ at all gives an empty text.
    const std::pair<const char*, const char*> addresses[] = {{"ab@x.cn", "**@x.cn"},
                                                             {"wuxian@an.cn", "wu****@an.cn"},
                                                             {"侠客行@x.cn", "侠客*@x.cn"},
                                                             {"@x.cn", ""},
                                                             {"\x80@x.cn", ""},
                                                             {"x.cn", ""}};
    for (auto [address, masked] : addresses) EXPECT_EQ(ReplaceEmailWithSpecialChar(address, "*"), masked);
}

TEST(TextTools, NameFieldsForReaders) {
    // A run of capitals stays together, but its last one begins the next word if small letters
    // follow: HPValue becomes HP Value.
    const std::pair<const char*, const char*> names[] = {
        {"m_maxHP", "max HP"}, {"PlayerName", "Player Name"}, {"HPValue", "HP Value"}, {"", ""}, {"m_", ""}};
    for (auto [field, shown] : names) EXPECT_EQ(FieldNameForDisplay(field), shown);
    EXPECT_EQ(TextTools::Trim(" a b "), "ab");
    // Adds up the character codes: 97 + 98 + 20384 = 20579.
    EXPECT_EQ(StringHashtoInt("ab侠"), 97 + 98 + 0x4FA0);
}

TEST(TextTools, ShowOneDecimal) {
    EXPECT_EQ(FloatKeepOnePointFloat(2.36f), 2.4f);
    EXPECT_EQ(FloatKeepOnePointFloat(-2.36f), -2.4f);
    // 1.25 lies exactly between two results and goes to the even digit, 1.2.
    EXPECT_EQ(FloatKeepOnePointToString(1.25f, true), "+1.2");
    // The sign follows the rounded value, so 0.04 gets no plus.
    EXPECT_EQ(FloatKeepOnePointToString(0.04f, true), "0.0");
    EXPECT_EQ(FloatKeepOnePointToString(-1.25f, true), "-1.2");
    EXPECT_EQ(ToCeilingInt(2.1), 3);
}

TEST(CalendarTexts, SayDatesAsPeopleDo) {
    EXPECT_EQ(DateToString(DateTime::Of(12, 12, 5)), "十二年十二月五日");
    EXPECT_EQ(DateToString(DateTime::Of(31, 10, 20)), "三十一年十月二十日");
    // A date given as text has its year read digit by digit, while the years above are read as
    // numbers.
    EXPECT_EQ(DateToString("2024-02-29 07:05:09"), "二零二四年二月二十九日");
    EXPECT_THROW(DateToString("someday"), FormatError);
}

TEST(CalendarTexts, NameTheDoubleHours) {
    EXPECT_TRUE(IsChineseTime(DateTime::Of(2024, 1, 1, 1, 30), "子"));
    EXPECT_TRUE(IsChineseTime(DateTime::Of(2024, 1, 1, 23, 30), "亥"));
    EXPECT_FALSE(IsChineseTime(DateTime::Of(2024, 1, 1, 23, 30), "子"));
    // 90061 = 86400 + 3600 + 60 + 1, one of each unit.
    EXPECT_EQ(FromSecondsToTime(90061), "1天1小时1分1秒");
    EXPECT_EQ(FromSecondsToTime(0), "0天0小时0分0秒");
}

}  // namespace
}  // namespace Vellmoor
