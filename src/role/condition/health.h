// A role's hit points.
#pragma once

#include <cstdint>

#include "base/sign.h"

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

float GetHpPrecent(RoleSP& role);  // 1 for the whole
int32_t ChangeHp(RoleSP& role, int32_t hp, bool isSet);
// Never beyond what the role can have, nor below 0. With `percent`, of the most that it can have. What it
// came to comes back.
int32_t ChangeHp(RoleSP& role, Sign sign, int32_t hp, bool percent);

// Added to the most that it can have, for good.
int32_t GetFixMaxHp(RoleSP& role);
void ChangeFixMaxHp(RoleSP& role, Sign sign, int32_t number);

}  // namespace Vellmoor::XiaKeExtension
