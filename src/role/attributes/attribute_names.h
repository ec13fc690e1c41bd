// Every number of a role by the name that players read: scripts, tables and windows ask for 智慧, 气血 or
// 俸禄.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "base/sign.h"

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

// 0 for a name that no number has. "F智慧" is the same as 智慧.
float GetXiaKeAttributeNumberForChinese(RoleSP& role, std::string_view attribute);

// Money, wage, contribution and rank; health, righteousness and mood. They pass over all other names.
void ChangeXiaKeResAttribute(RoleSP& role, std::string_view attribute, Sign sign, int32_t number);
void ChangeXiaKeAdvAttribute(RoleSP& role, std::string_view attribute, Sign sign, int32_t number);

// The role in a few lines, for developers.
std::string XiaKeToString(RoleSP& role);

}  // namespace Vellmoor::XiaKeExtension
