// Who is well enough to be about. Whoever isn't lies in bed, is seen nowhere else and asked to nothing.
//     if (IsOutOfBed(member)) yard.push_back(member);
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

bool IsOutOfBed(const Shared<RoleSP>& role);

// Who can take part in something that costs so many points. The leader does so with a cold, too.
std::vector<Shared<RoleSP>> WhoCanComeAlong(int points);

}  // namespace Vellmoor
