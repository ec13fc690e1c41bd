// Who is on the journey. He stays known to scripts, and to a saved game, until it is over.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

Shared<RoleSP> TravelRole();  // empty when nobody travels
void SetTravelRole(const Shared<RoleSP>& role);
void ForgetTravelRole();

}  // namespace Vellmoor
