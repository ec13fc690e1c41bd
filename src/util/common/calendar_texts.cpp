/*
 * Turns dates and spans of time into Chinese text and compares an hour with its traditional name.
 * Both forms of DateToString() end in Numeral(), which chooses between counting words and single
 * digits.
 */
#include "util/common/calendar_texts.h"

#include "base/errors.h"
#include "base/format.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

// The number must not be negative, since its digits serve as indexes.
std::string Numeral(int number) {
    constexpr std::string_view digits = "零一二三四五六七八九";
    // Each numeral takes several bytes in UTF-8, so it is picked by character and not by byte.
    auto digit = [&](int value) { return std::string(Characters(digits, static_cast<size_t>(value), 1)); };
    if (number > 31) {
        std::string readOut;
        for (char sign : std::to_string(number)) readOut += digit(sign - '0');
        return readOut;
    }
    if (number < 10) return digit(number);
    // The tens digit is left out below 20 and a zero at the end is dropped: 10 is "十", 12 "十二", 20
    // "二十", 31 "三十一".
    return (number < 20 ? "" : digit(number / 10)) + "十" + (number % 10 == 0 ? "" : digit(number % 10));
}

}  // namespace

std::string CalendarTexts::DateToString(DateTime date) {
    return Numeral(date.Year()) + "年" + Numeral(date.Month()) + "月" + Numeral(date.Day()) + "日";
}

std::string CalendarTexts::DateToString(std::string_view text) {
    DateTime date;
    if (!DateTime::Read(text, date)) throw FormatError("not a date: " + std::string(text));
    return DateToString(date);
}

bool CalendarTexts::IsChineseTime(DateTime time, std::string_view name) {
    // Two hours share one character: 0 and 1 give index 0, 22 and 23 give index 11.
    return Characters("子丑寅卯辰巳午未申酉戌亥", static_cast<size_t>(time.Hour() / 2), 1) == name;
}

std::string CalendarTexts::FromSecondsToTime(int seconds) {
    // 90061 seconds give 1 day, 25 % 24 = 1 hour, 1501 % 60 = 1 minute and 1 second.
    return Format("{0}天{1}小时{2}分{3}秒",
                  {seconds / 86400, seconds / 3600 % 24, seconds / 60 % 60, seconds % 60});
}

}  // namespace Vellmoor
