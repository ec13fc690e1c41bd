// Who is at a place by what the records say: its steward, those who work there, and those who can be met.
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;

// In that order, and each only once.
std::vector<Shared<RoleSP>> PeopleAt(TerritoryLocationSP& location);

}  // namespace Vellmoor
