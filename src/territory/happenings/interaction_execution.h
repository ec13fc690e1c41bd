// The player does something at a place: a scene, a shop, a theater or whatever its row says begins.
#pragma once

#include "base/shared.h"
#include "base/verdict.h"

namespace Vellmoor {

class TerritoryLocationInteractionSP;
class TerritoryLocationSP;

// Whether it is offered at all at the moment.
bool IsInteractionShown(const TerritoryLocationInteractionSP& interaction);
// Whether there are points left in the scene that he has entered, and it wasn't done too often.
Verdict CanDoInteraction(const TerritoryLocationInteractionSP& interaction);
// Takes its points. Manufacture takes them when something is made.
void SpendForInteraction(const TerritoryLocationInteractionSP& interaction);
void ExecuteInteraction(const Shared<TerritoryLocationSP>& location,
                        const Shared<TerritoryLocationInteractionSP>& interaction);
// With the sect's fame, where its row says so.
int LevelOf(const TerritoryLocationInteractionSP& interaction);

}  // namespace Vellmoor
