// Money that a member keeps from what passes through his hands. The sect's books tell it.
#pragma once

#include "base/sign.h"

namespace Vellmoor {

class RoleSP;

void ChangePersonalMoneyWenTanWu(RoleSP& role, Sign sign, int wen);

}  // namespace Vellmoor
