// The land that the player knows: the sect's own, and what has been found and reached.
#pragma once

#include "places/game_territory_system.h"

namespace Vellmoor {

bool IsInSight(const TerritoryLocationGroupSP& group);
// Of the sect's scene, from left to right.
GameTerritorySystem::Locations PlacesInSight();

// The sect's carriage drives there from now on, or no more.
void LetCarriageDriveTo(TerritoryLocationGroupSP& group, bool drives);

}  // namespace Vellmoor
