// What the leader has to do at home before he leaves, because it won't wait until he is back. A round past
// all places leaves the hours that it takes.
#pragma once

#include <string>
#include <vector>

namespace Vellmoor {

class RoleSP;

inline constexpr int daysAway = 10;  // on each journey

// A member's who has got neither a present nor noodles yet.
bool WillMissBirthdayOf(RoleSP& role);
std::vector<std::string> WhoseBirthdayHeWillMiss();
std::vector<std::string> WhatWillNotWait();
std::vector<std::string> WhatHoursAreLeftFor();  // of these
int HoursSpokenFor();                            // by them
int HoursToSpare();                              // besides those

}  // namespace Vellmoor
