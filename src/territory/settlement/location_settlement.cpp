#include "territory/settlement/location_settlement.h"

#include "base/not_built.h"

namespace Vellmoor {

void DoComputeLocationRoundLogic(const Shared<TerritoryLocationSP>&) {
    NotBuilt("DoComputeLocationRoundLogic");
}

void ComputeLocationRoundLogic() {
    NotBuilt("ComputeLocationRoundLogic");
}

}  // namespace Vellmoor
