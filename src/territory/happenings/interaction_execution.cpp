#include "territory/happenings/interaction_execution.h"

#include "base/not_built.h"

namespace Vellmoor {

bool IsInteractionShown(const TerritoryLocationInteractionSP&) {
    NotBuilt("IsInteractionShown");
    return false;
}

Verdict CanDoInteraction(const TerritoryLocationInteractionSP&) {
    NotBuilt("CanDoInteraction");
    return Verdict::No("");
}

void SpendForInteraction(const TerritoryLocationInteractionSP&) {
    NotBuilt("SpendForInteraction");
}

void ExecuteInteraction(const Shared<TerritoryLocationSP>&, const Shared<TerritoryLocationInteractionSP>&) {
    NotBuilt("ExecuteInteraction");
}

int LevelOf(const TerritoryLocationInteractionSP&) {
    NotBuilt("LevelOf");
    return 0;
}

}  // namespace Vellmoor
