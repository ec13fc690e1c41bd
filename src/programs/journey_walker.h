// Plays a journey by touches: whoever is on the way packs, walks, does one thing at each stop, and comes
// home.
#pragma once

#include <string>

namespace Vellmoor {

class Driver;

// `answer`: which choice he takes on the way and in scenes, counted from 0; the first one where there are not
// so many. He stops before the menu of `lastCell`, where there is one. Gives what he has read.
std::string WalkTheJourney(Driver& driver, int answer, int lastCell = 0);

}  // namespace Vellmoor
