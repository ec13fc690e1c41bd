// Plays scenes by touches, as somebody who reads each to its end and is in no doubt about his answers. Both
// give what he has read.
#pragma once

#include <string>

namespace Vellmoor {

class Driver;

// `answer`: which choice he takes, counted from 0; the first one where there are not so many.
std::string ReadScene(Driver& driver, int answer);
// The story that is told on cards. The first answer lies to the left.
std::string DealCards(Driver& driver, int answer);
// All that waits on the map, until the leader goes home.
std::string RoamTheMap(Driver& driver, int answer);

}  // namespace Vellmoor
