/*
 * Sets a date of the game's calendar, counts it in days and writes it as text.
 */
#include "game/records/screen_play_time_sp.h"

#include "base/format.h"
#include "util/common/day_number.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

ScreenPlayTimeSP::ScreenPlayTimeSP() = default;

void ScreenPlayTimeSP::SetTime(int32_t year, int32_t month, int32_t day) {
    // XunCounter is not derived from the date and stays as it was.
    Year = year;
    Month = month;
    Day = day;
}

int ScreenPlayTimeSP::InDays() const {
    return DayNumber(Year, Month, Day);
}

std::string ScreenPlayTimeSP::ToString() const {
    return Format("{0}年{1}月{2}日", {Year, Month, Day});
}

std::string ScreenPlayTimeSP::DaysBefore(int32_t days) const {
    constexpr int monthsOfYear = 12, daysOfMonth = 30;
    int year = Year, month = Month, day = Day - days;
    if (day < 1) {
        // Borrows by way of days counted from 0: 3/1/5 less 10 days gives day -5, the sum 36 * 30
        // - 6 = 1074, and from that 2/12/25.
        int sum = (year * monthsOfYear + month - 1) * daysOfMonth + day - 1;
        year = sum / (monthsOfYear * daysOfMonth);
        month = sum / daysOfMonth % monthsOfYear + 1;
        day = sum % daysOfMonth + 1;
    }
    return VellmoorGameUtility::TimeInfoToStringFormat(year, month, day);
}

}  // namespace Vellmoor
