// How time passes for the whole game. A day begins, the map lets something happen on it, and then everybody
// lives it. Of ten days the first has begun when the leader sets out:
//     co_await LiveToday();
//     for (; !IsLastDayOfXun(); co_await LiveToday()) BeginNextDay();
//     EndXun();
// The other steps are what these consist of.
#pragma once

#include "engine/loop/routine.h"

namespace Vellmoor {

void BeginNextDay();
// Everybody does something, and what lasts for days is counted down. Once a day, also for whoever closes the
// game and comes back: then nothing happens.
engine::Routine LiveToday();
bool IsTodayLived();

bool IsLastDayOfXun();
// The night after the 10th, 20th or 30th: the next day begins a new xun, perhaps a new month and year.
void EndXun();

// What has to happen when so much time has passed. They don't move the date.
void RunDayPassLogic(int number);
void RunXunPassLogic(int number);
void RunMonthPassLogic(int number);

}  // namespace Vellmoor
