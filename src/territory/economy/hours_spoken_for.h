// What the leader has to do at home before he leaves, because it won't wait until he is back. A round past all
// places leaves an hour for each.
#pragma once

#include <string>
#include <vector>

namespace Vellmoor {

std::vector<std::string> WhoseBirthdayHeWillMiss();
std::vector<std::string> WhatWillNotWait();

}  // namespace Vellmoor
