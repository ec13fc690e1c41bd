// One person at several levels: the templates K, K#1, K#2 ... each serve some of them, and the attributes
// grow with the level.
#pragma once

#include <string_view>

#include "role/xiake_system.h"

namespace Vellmoor {

// A column of attributes is "3" or "3#10": so much for each level, and a first value.
float ComputeLevelTeamplateXiakeAttributeNumHero(std::string_view attriConfig, int level);
// Soldiers follow whoever leads them.
float ComputeLevelTeamplateXiakeAttributeNumSoldier(std::string_view attriConfig, int level, RoleSP& hero);

}  // namespace Vellmoor
