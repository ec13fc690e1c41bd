/*
 * Turns a count of ticks since the first day of year 1 into calendar parts and text, and back. A
 * tick is a ten-millionth of a second. Whatever asks for a date goes through DateOf; Read leaves
 * the checking of ranges to Of, and ToText has Part write each run of equal letters.
 */
#include "base/date_time.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

constexpr int64_t ticksPerDay = 86400 * DateTime::ticksPerSecond;
constexpr auto firstDay = std::chrono::sys_days(std::chrono::year(1) / 1 / 1);

std::chrono::year_month_day DateOf(int64_t ticks) {
    // The division drops the time of day. It rounds towards zero, so ticks must not be negative.
    return std::chrono::year_month_day(firstDay + std::chrono::days(ticks / ticksPerDay));
}

std::string Padded(int number, size_t width) {
    auto text = std::to_string(number);
    return text.size() >= width ? text : std::string(width - text.size(), '0') + text;
}

std::string Part(const DateTime& time, char letter, size_t run) {
    switch (letter) {
        case 'y':
            // Year 2005 gives "5" for "y", "05" for "yy" and "2005" for "yyyy".
            return run <= 2 ? Padded(time.Year() % 100, run) : Padded(time.Year(), run);
        case 'M':
            return Padded(time.Month(), run);
        case 'd':
            return Padded(time.Day(), run);
        case 'H':
            return Padded(time.Hour(), run);
        case 'h':
            // Hour 0 gives 12, 12 stays 12, and 13 gives 1.
            return Padded((time.Hour() + 11) % 12 + 1, run);
        case 'm':
            return Padded(time.Minute(), run);
        case 's':
            return Padded(time.Second(), run);
        case 'f':
            // Filled to seven digits first, so that 0.05 seconds, 500000 ticks, gives "050" for
            // "fff". It is cut, not rounded.
            return Padded(static_cast<int>(time.ticks % DateTime::ticksPerSecond), 7).substr(0, run);
        default:
            return std::string(run, letter);
    }
}

// Both take what they are asked for off the front of the text, if it stands there.
bool TakeNumber(std::string_view& text, size_t mostDigits, int& number) {
    // Further digits stay in the text: of "20240105" the year takes "2024", and the missing
    // separator then ends the reading.
    auto digits = text.substr(0, std::min(text.find_first_not_of("0123456789"), mostDigits));
    text.remove_prefix(digits.size());
    number = ParseInt(digits).value_or(0);
    return !digits.empty();
}

// The signs are texts, not single characters, because one like 年 takes several bytes in UTF-8.
bool TakeOneOf(std::string_view& text, std::initializer_list<std::string_view> signs) {
    for (auto sign : signs) {
        if (!text.starts_with(sign)) continue;
        text.remove_prefix(sign.size());
        return true;
    }
    return false;
}

}  // namespace

DateTime DateTime::Of(int year, int month, int day, int hour, int minute, int second, int millisecond) {
    auto date = std::chrono::year(year) / month / day;
    bool timeFits = hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
    // ok() refuses days such as 30 February; year 0 needs its own check, since chrono knows it but
    // the ticks begin with year 1.
    if (!date.ok() || year < 1 || !timeFits) throw FormatError("no such date or time");
    auto days = (std::chrono::sys_days(date) - firstDay).count();
    return {((days * 24 + hour) * 3600 + minute * 60 + second) * ticksPerSecond +
            millisecond * int64_t{10'000}};
}

DateTime DateTime::FromUnixSeconds(double seconds) {
    // Today's times are about 1.7e16 ticks, more than a double holds exactly, so a way there and
    // back may be off by a few.
    return {unixEpoch + static_cast<int64_t>(seconds * ticksPerSecond)};
}

double DateTime::UnixSeconds() const {
    return static_cast<double>(ticks - unixEpoch) / ticksPerSecond;
}

bool DateTime::Read(std::string_view text, DateTime& place) {
    int year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0;
    text = Trim(text);
    bool isRight = TakeNumber(text, 4, year) && TakeOneOf(text, {"-", "/", "年"}) &&
                   TakeNumber(text, 2, month) && TakeOneOf(text, {"-", "/", "月"}) &&
                   TakeNumber(text, 2, day);
    TakeOneOf(text, {"日"});
    bool hasTime = TakeOneOf(text, {" ", "T"});
    // Skips further spaces between date and time.
    while (TakeOneOf(text, {" ", "T"})) {
    }
    if (hasTime)
        isRight &= TakeNumber(text, 2, hour) && TakeOneOf(text, {":"}) && TakeNumber(text, 2, minute);
    // Seconds may be missing, but hour and minute must both stand there once a time has begun.
    if (hasTime && TakeOneOf(text, {":"})) isRight &= TakeNumber(text, 2, second);
    // Anything left over, such as a "Z" at the end, makes the whole text wrong.
    if (!isRight || !text.empty()) return false;
    try {
        // Of throws before anything is assigned, so `place` keeps its old value whenever the
        // answer is false.
        place = Of(year, month, day, hour, minute, second);
        return true;
    } catch (const FormatError&) {
        return false;
    }
}

int DateTime::Year() const {
    return static_cast<int>(DateOf(ticks).year());
}
int DateTime::Month() const {
    return static_cast<int>(static_cast<unsigned>(DateOf(ticks).month()));
}
int DateTime::Day() const {
    return static_cast<int>(static_cast<unsigned>(DateOf(ticks).day()));
}
int DateTime::DayOfWeek() const {
    // 0 is Sunday, 6 is Saturday.
    return static_cast<int>(std::chrono::weekday(std::chrono::sys_days(DateOf(ticks))).c_encoding());
}

std::string DateTime::ToText(std::string_view pattern) const {
    std::string text;
    for (size_t i = 0; i < pattern.size();) {
        // Finds where the run ends: "yyyy-MM" falls into "yyyy", "-" and "MM".
        size_t end = pattern.find_first_not_of(pattern[i], i);
        if (end == std::string_view::npos) end = pattern.size();
        text += Part(*this, pattern[i], end - i);
        i = end;
    }
    return text;
}

}  // namespace Vellmoor
