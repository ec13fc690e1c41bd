// The day on which somebody came to the sect stays among the great days of his life, and of the leader's, who
// took him in. Who was there when it began has nothing to tell of that.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

void RememberJoining(const Shared<RoleSP>& role);

}  // namespace Vellmoor
