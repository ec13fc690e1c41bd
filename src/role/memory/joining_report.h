// The day on which somebody came to the sect stays among the great days of his life.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

void RememberJoining(const Shared<RoleSP>& role);

}  // namespace Vellmoor
