// The nine numbers with which somebody fights, as lines to read.
#pragma once

#include <array>
#include <string>

namespace Vellmoor {

class RoleSP;

std::array<std::string, 9> FighterLines(RoleSP& role);

}  // namespace Vellmoor
