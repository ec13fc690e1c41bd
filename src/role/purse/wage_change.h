// The leader pays somebody more or less: in steps of a tenth, from -5 to 5. It changes how he feels, and his
// loyalty.
#pragma once

#include "game/money.h"

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

constexpr int32_t mostWageSteps = 5;

struct WageChange {
    Money wage;  // what he will get, with what his traits add
    int32_t mood = 0, loyalty = 0;
};

WageChange PreviewWageChange(RoleSP& role, int32_t steps);
void ChangeWageBySteps(RoleSP& role, int32_t steps);

}  // namespace Vellmoor::XiaKeExtension
