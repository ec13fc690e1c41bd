/*
 * Finds the beginning of the game's day, week and month for a given time.
 */
#include "util/common/game_days.h"

namespace Vellmoor {

using std::chrono::days;
using std::chrono::hours;

DateTime GameDays::GetTodayTime(DateTime now) {
    // Moved back before the date is cut out: 03:00 on the 10th becomes 22:00 on the 9th, so its
    // day began at 05:00 on the 9th.
    return (now - hours(DayBegin)).Date() + hours(DayBegin);
}

DateTime GameDays::GetWeekBegin(DateTime now) {
    auto today = GetTodayTime(now);
    return today - days((today.DayOfWeek() + 6) % 7);
}

DateTime GameDays::GetThisMonthTime(DateTime now) {
    return now.Date() - days(now.Day() - 1);
}

int64_t GameDays::GetSecondsSince1970() {
    return static_cast<int64_t>(engine::TheClock().UtcNow().UnixSeconds());
}

}  // namespace Vellmoor
