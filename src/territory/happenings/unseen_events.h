// What happens for a while at the places in sight, and whether the player has looked there since it began.
#pragma once

namespace Vellmoor {

class TerritoryLocationSP;

bool HasUnseenEvent(const TerritoryLocationSP& place);
bool HasUnseenEvent();  // anywhere
void SeeEventsAt(const TerritoryLocationSP& place);

}  // namespace Vellmoor
