// Ten days at one place: it grows, pays, teaches its steward, and what could be done there grows old.
#pragma once

namespace Vellmoor {

class TerritoryLocationSP;

void DoComputeLocationRoundLogic(TerritoryLocationSP& location);
// All of them. One that fails is logged, and the others go on.
void ComputeLocationRoundLogic();

}  // namespace Vellmoor
