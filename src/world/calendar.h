// What day it is. A month has three xun of ten days, a year twelve months.
#pragma once

#include <string>

#include "util/common/day_number.h"

namespace Vellmoor {

int GameYear();
int GameMonth();
int GameDay();
int GameXun();
int Today();                // as a DayNumber()
std::string DateOfToday();  // "1/3/21", as records keep it
// "spring", "summer", "autumn" or "winter", as pictures name them.
const char* GameSeason();

constexpr int GetDayToXun(int day) {
    return day > 10 && day <= 30 ? (day - 1) / 10 + 1 : 1;
}
// The last day of its xun.
constexpr int GetEndDayMatchStartDay(int startDay) {
    return startDay > 30 ? startDay : GetDayToXun(startDay) * 10;
}

}  // namespace Vellmoor
