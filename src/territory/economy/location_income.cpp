#include "territory/economy/location_income.h"

#include "base/not_built.h"

namespace Vellmoor {

int ComputeLocationMoneyInComeEveryXun(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationMoneyInComeEveryXun");
    return 0;
}

int ComputeLocationShengWangInComeEveryXun(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationShengWangInComeEveryXun");
    return 0;
}

int ComputeLocationRenCaiPointInComeEveryXun(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationRenCaiPointInComeEveryXun");
    return 0;
}

int ComputeLocationRenCaiPoint(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationRenCaiPoint");
    return 0;
}

int ComputeLocationMaintenanceCostEveryXun(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationMaintenanceCostEveryXun");
    return 0;
}

int ComputeLocationRewardExpEveryXun(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationRewardExpEveryXun");
    return 0;
}

int ComputeLocationInvestmentSpendMoneyEveryXun(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationInvestmentSpendMoneyEveryXun");
    return 0;
}

int ComputeLocationInvestmentToLocationExpEveryXun(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationInvestmentToLocationExpEveryXun");
    return 0;
}

int ComputeLocationRenQingEveryXun(TerritoryLocationSP&) {
    NotBuilt("ComputeLocationRenQingEveryXun");
    return 0;
}

}  // namespace Vellmoor
