/*
 * Does the small sums, dates and time marks of the game. Date texts are turned into a day number
 * by DayOf, which comparison and addition work on, and are written back as text from there. The
 * marks of the day are looked up in fixed tables, whose order is their meaning.
 */
#include "util/common/vellmoor_game_utility.h"

#include "base/errors.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "util/common/day_number.h"

namespace Vellmoor::VellmoorGameUtility {

namespace {

// The index is the number of the mark. Every mark begins with one of the hours below, which
// AncientTimeChinese relies on to find its place in the row.
constexpr std::array marks{"戌初", "酉正", "酉初", "申正", "申初", "未正", "未初", "午正",
                           "午初", "巳正", "巳初", "辰正", "辰初", "卯正", "卯初"};
constexpr std::array hours{"卯", "辰", "巳", "午", "未", "申", "酉", "戌"};
// The index counts marks, and two of them make one whole: 3 gives "一个半".
constexpr std::array lengths{"零个", "半个",   "一个", "一个半", "两个", "两个半", "三个", "三个半",
                             "四个", "四个半", "五个", "五个半", "六个", "六个半", "七个", "七个半"};

template <class Number>
Number Change(Number orgNum, Sign sign, Number changNum) {
    if (sign == Sign::Plus) return orgNum + changNum;
    if (sign == Sign::Minus) return orgNum - changNum;
    if (sign == Sign::Becomes) return changNum;
    if (sign == Sign::Times) return orgNum * changNum;
    // A sign that is none of the four gives 0, not the old number.
    return 0;
}

// Needs at least three pieces and reads the first three as numbers; further pieces are ignored.
// Anything else raises a FormatError.
int DayOf(std::string_view timeInfo) {
    const auto pieces = Split(timeInfo, "/");
    if (pieces.size() < 3) throw FormatError("not a date: " + std::string(timeInfo));
    auto number = [&](size_t piece) {
        auto read = ParseInt(pieces[piece]);
        if (!read) throw FormatError("not a date: " + std::string(timeInfo));
        return *read;
    };
    return DayNumber(number(0), number(1), number(2));
}

// Whoever counts days on can end in a month 0, or on its day 0: no calendar has them.
std::string ProperDate(int day) {
    // Counted from the first day of month 1 in year 0, so month and day both start at zero and get
    // their 1 back below. For 59 days that is year 0, month 59 / 30 + 1 = 2 and day 29 + 1 = 30.
    int days = day - DayNumber(0, 1, 1);
    return Format("{0}年{1}月{2}日", {days / 360, days % 360 / 30 + 1, days % 30 + 1});
}

}  // namespace

int32_t ChangeNumber(int32_t orgNum, Sign sign, int32_t changNum) {
    // Calculated in 64 bits, where even the product of two 32-bit numbers fits, and narrowed only
    // at the end.
    return Narrowed<int32_t>(Change<int64_t>(orgNum, sign, changNum));
}
float ChangeNumber(float orgNum, Sign sign, float changNum) {
    return Change(orgNum, sign, changNum);
}

std::string StringNumber(int32_t number) {
    // Zero gets no sign, and a negative number brings its own.
    return (number > 0 ? "+" : "") + std::to_string(number);
}
std::string StringNumber(float number) {
    return (number > 0 ? "+" : "") + ToText(number);
}

bool IsMemeoryDataTag(std::string_view key) {
    return key.find('$') != key.npos && key.find('[') != key.npos && key.find(']') != key.npos;
}

std::string TimeInfoToStringFormat(int y, int m, int d) {
    return Format("{0}/{1}/{2}", {y, m, d});
}

std::string TimeInfoFormatToChinese(std::string_view timeInfo) {
    const auto pieces = Split(timeInfo, "/");
    if (pieces.size() < 3) return std::string(timeInfo);
    // Only a month or day written exactly "0" is recalculated. Other dates keep their pieces as
    // written, without a check that they are numbers.
    if (pieces[1] == "0" || pieces[2] == "0") return ProperDate(DayOf(timeInfo));
    return Format("{0}年{1}月{2}日", {pieces[0], pieces[1], pieces[2]});
}

std::string ComputerTimeAfterDay(std::string_view starTime, int afterDay) {
    int day = DayOf(starTime) + afterDay;
    // Day number 120 gives "0/4/0". Such a date is still good for counting on, and
    // TimeInfoFormatToChinese turns it into a proper one for display.
    return TimeInfoToStringFormat(day / 360, day % 360 / 30, day % 360 % 30);
}

bool CheackTimeBeforeInvalidTime(std::string_view time, std::string_view invalidTime) {
    return DayOf(time) <= DayOf(invalidTime);
}

std::string AncientTimeSingleChinese(int number) {
    bool isMark = number >= 0 && number < std::ssize(marks);
    // The empty text for a number outside the table is what AncientTimeChinese recognises as
    // unknown.
    return isMark ? marks[static_cast<size_t>(number)] : "";
}

std::string AncientTimeChinese(int number) {
    const auto mark = AncientTimeSingleChinese(number);
    if (mark.empty()) return "未知";
    std::vector<std::string> shown(hours.begin(), hours.end());
    for (auto& hour : shown) {
        // Only the hour that the mark begins with is replaced: for mark 2, "酉初" takes the place of
        // "酉" and the other seven stay plain.
        if (mark.starts_with(hour)) hour = "<color=#FFD797>" + mark + "</color>";
    }
    return Join(shown, ".");
}

std::string AncientTimePaseChinese(int number) {
    if (number < 0 || number >= std::ssize(lengths)) throw IndexError("no such length of time");
    return lengths[static_cast<size_t>(number)];
}

}  // namespace Vellmoor::VellmoorGameUtility
