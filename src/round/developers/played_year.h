// A new game, played for so many periods without a window: how much money there is in it, how fast fame
// grows, and what a sensible player can build.
#pragma once

#include <string>

#include "engine/loop/routine.h"

namespace Vellmoor {

class HeardOfPeople;

struct YearToPlay {
    uint64_t seed = 0;
    int idlePeriods = 0;  // at the beginning the player only lets time pass
    int periods = 36;
    int worldLevel = 0;              // how much of their strength opponents have, as a new game asks
    bool travels = false;            // he goes on journeys, too
    bool saves = false;              // he takes nobody in, and gives nothing away
    bool fights = false;             // and travels: he lives for it
    HeardOfPeople* heard = nullptr;  // who listens to what the people say, if anybody does
};

// A line for each period, and one for the whole year.
engine::Routine PlayYear(YearToPlay year, std::string& report);

// The running game, so many days on. Each ten of them are settled as if the player came home and left again.
engine::Routine PassDays(int days);

}  // namespace Vellmoor
