// How good the sect's soldiers are, in each base attribute: by whoever leads them, and by the drill hall.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

float ComputeLiuPaiSoldierAttribute(const Shared<RoleSP>& hero);  // who may be empty

}  // namespace Vellmoor
