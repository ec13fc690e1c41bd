// Whom one would send where it is about strength.
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// At most so many, the strongest first. Whoever has lost half of his health stays at home.
std::vector<Shared<RoleSP>> FittestOf(std::vector<Shared<RoleSP>> people, int count);

}  // namespace Vellmoor
