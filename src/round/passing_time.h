// How time passes for the whole game. The map, the driver and tests let a day pass by one operation, and end
// a ten-day period by another:
//     co_await LetDayPass();
//     if (IsLastDayOfXun()) EndXun();
// The other steps are what these two consist of.
#pragma once

#include "engine/loop/routine.h"

namespace Vellmoor {

// The next day begins, everybody does something on it, and what lasts for days is counted down.
engine::Routine LetDayPass();
bool IsLastDayOfXun();
// The night after the 10th, 20th or 30th: the next day begins a new xun, perhaps a new month and year.
void EndXun();

// What has to happen when so much time has passed. They don't move the date.
void RunDayPassLogic(int number);
void RunXunPassLogic(int number);
void RunMonthPassLogic(int number);

}  // namespace Vellmoor
