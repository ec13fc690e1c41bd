// The player's own hero, who leads the sect. Empty before a game has begun.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

Shared<RoleSP> Leader();

}  // namespace Vellmoor
