// The days and weeks by which the game counts what a player may do once: they begin at five in the morning,
// so that a night of play belongs to the day before.
#pragma once

#include "engine/loop/clock.h"

namespace Vellmoor::GameDays {

constexpr int DayBegin = 5;

DateTime GetTodayTime(DateTime now = engine::TheClock().Now());
DateTime GetWeekBegin(DateTime now = engine::TheClock().Now());  // Monday
// The calendar's month, which begins at midnight.
DateTime GetThisMonthTime(DateTime now = engine::TheClock().Now());

int64_t GetSecondsSince1970();

}  // namespace Vellmoor::GameDays
