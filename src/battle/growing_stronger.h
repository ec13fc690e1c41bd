// What somebody's 武力 is made of, what would raise it next, and what he is worth in a fight, in one line for
// his page.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

std::string HowHeGetsStronger(const Shared<RoleSP>& role);

}  // namespace Vellmoor
