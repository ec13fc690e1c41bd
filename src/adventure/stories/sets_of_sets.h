// A set whose lines name other sets: what all of these hold, thrown together.
#pragma once

#include <string>

#include "game/random_element_sets.h"

namespace Vellmoor {

RandomElementSets PoolOfSets(const std::string& setsKey);

}  // namespace Vellmoor
