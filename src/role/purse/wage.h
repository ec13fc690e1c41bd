// What the sect pays a member each period.
#pragma once

#include <cstdint>

#include "game/money.h"

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

Money GetAgreedWage(const RoleSP& role);
// With what its traits add.
Money GetWage(RoleSP& role);
float GetWageNumber(RoleSP& role);  // in liang
// What all members together cost when the next ten days begin. Each gets his wen, too, but nobody books them.
int32_t GetWagesOfMembers();
void SetWage(RoleSP& role, Money wage);
void ChangeWage(RoleSP& role, int32_t liang, bool isSet);

float GetTanWuLv(RoleSP& role);  // the share of money that sticks to its fingers

}  // namespace Vellmoor::XiaKeExtension
