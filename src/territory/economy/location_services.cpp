#include "territory/economy/location_services.h"

#include "base/not_built.h"

namespace Vellmoor {

Verdict CanHaveRegulator(const Shared<TerritoryLocationSP>&) {
    NotBuilt("CanHaveRegulator");
    return Verdict::No("");
}

void SetLocationRegulator(TerritoryLocationSP&, RoleSP&) {
    NotBuilt("SetLocationRegulator");
}

void RemoveLocationRegulator(TerritoryLocationSP&) {
    NotBuilt("RemoveLocationRegulator");
}

void RemoveLocationRegulator(RoleSP&) {
    NotBuilt("RemoveLocationRegulator");
}

bool DoInvestment(TerritoryLocationSP&, int) {
    NotBuilt("DoInvestment");
    return false;
}

Verdict CanCollectResources(TerritoryLocationSP&) {
    NotBuilt("CanCollectResources");
    return Verdict::No("");
}

std::vector<std::string> CollectResources(TerritoryLocationSP&, const Shared<RoleSP>&) {
    NotBuilt("CollectResources");
    return {};
}

RandomElementSets GetCollectResourcesSets(TerritoryLocationSP&) {
    NotBuilt("GetCollectResourcesSets");
    return RandomElementSets("");
}

}  // namespace Vellmoor
