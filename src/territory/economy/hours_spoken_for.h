// What the leader has to do at home before he leaves, because it won't wait until he is back.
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

}  // namespace Vellmoor
