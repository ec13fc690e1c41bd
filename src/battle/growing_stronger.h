// What somebody's 武力 is made of, and what would raise it next, in one line for his page.
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

std::string HowHeGetsStronger(const RoleSP& role);

}  // namespace Vellmoor
