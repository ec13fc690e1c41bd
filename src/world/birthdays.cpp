/*
 * Counts the days to a role's next birthday on the calendar of the game, and reads from his flags
 * whether it is kept.
 */
#include "world/birthdays.h"

#include "base/numbers.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "script/flags/record_flag_list.h"
#include "world/calendar.h"

namespace Vellmoor {

int DaysToBirthday(const RoleSP& role) {
    constexpr int year = 360;
    auto parts = Split(role.Birthday.Get(), "/");
    // A text that is not two parts divided by "/" counts as a full year away.
    if (parts.size() != 2) return year;
    int birthday = DayNumber(1, ParseInt(parts[0]).value_or(0), ParseInt(parts[1]).value_or(0));
    // Placing the birthday a year ahead keeps the difference positive, so % gives no negative
    // result: today is 360 % 360 = 0, four days from now 364 % 360 = 4, yesterday 359.
    return (birthday - DayNumber(0, GameMonth(), GameDay())) % year;
}

bool IsBirthdayKept(RoleSP& role) {
    return RecordFlagList(role.GameRecordFlagList, "角色").CountOf("生辰·记着") > 0;
}

}  // namespace Vellmoor
