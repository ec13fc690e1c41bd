// Heroes who would like to join, for the player to choose from.
#pragma once

#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// New people of that aptitude grade, 1 to 5; those with one of the labels, parted by #, come first.
const std::vector<Shared<RoleSP>>& SimpleSelectXiaKe(int32_t count, int32_t lv, std::string_view labels);

}  // namespace Vellmoor
