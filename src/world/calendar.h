// What day it is. A month has three xun of ten days, a year twelve months.
#pragma once

namespace Vellmoor {

int GameYear();
int GameMonth();
int GameDay();
int GameXun();

constexpr int GetDayToXun(int day) {
    return day > 10 && day <= 30 ? (day - 1) / 10 + 1 : 1;
}
// The last day of its xun.
constexpr int GetEndDayMatchStartDay(int startDay) {
    return startDay > 30 ? startDay : GetDayToXun(startDay) * 10;
}

}  // namespace Vellmoor
