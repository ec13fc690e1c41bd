/*
 * AddTravelPoint raises two counters by the same amount before it announces the change, and
 * CurrentCell finds the party's cell, or null without a road.
 */
#include "travel/journey.h"

#include "travel/travel_messages.h"

namespace Vellmoor {

void Journey::AddTravelPoint(int32_t points) {
    travelPoint += points;
    gainTravelPoint += points;
    Tell(TravelResChange());
}

Road::Cell Journey::CurrentCell() const {
    const auto& current = CurrentRoad();
    return current ? current->GetTravelTerrainData(party.CurrentGroundID(), party.CurrentTerrainTID())
                   : nullptr;
}

}  // namespace Vellmoor
