// Tells of a duel on the road, blow by blow. Each thing that is told is a topic of talks.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// One thing of a fight that is still going on. Empty where all that could be said was heard within half a
// year.
std::string NextLineOfFight(const Shared<RoleSP>& fighter, const std::string& topic);

}  // namespace Vellmoor
