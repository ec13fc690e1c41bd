// The sect's houses. Each is a ruin until a team has put it up.
#pragma once

namespace Vellmoor {

class TerritoryLocationSP;

bool IsStanding(const TerritoryLocationSP& location);
bool IsRuin(const TerritoryLocationSP& location);  // false for whatever is no house of the sect

}  // namespace Vellmoor
