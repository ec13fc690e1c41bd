// The player does something at a place: a scene, a shop, a theater or whatever its row says begins.
#pragma once

#include <string>

#include "app/core/requests/request.h"
#include "base/shared.h"
#include "base/verdict.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationInteractionSP;
class TerritoryLocationInteractionTable;
class TerritoryLocationSP;
class TheaterSP;

// Whether it is offered at all at the moment.
bool IsInteractionShown(const TerritoryLocationInteractionSP& interaction);
// What is to be seen there in these ten days.
std::string DescNow(const TerritoryLocationInteractionTable& row);
// As often in these ten days as its row allows.
bool HasHadItsTurn(const TerritoryLocationInteractionSP& interaction);
// Whether there are points left in the scene that he has entered, and it wasn't done too often.
Verdict CanDoInteraction(const TerritoryLocationInteractionSP& interaction);
// Takes its points. Manufacture takes them when something is made.
void SpendForInteraction(const TerritoryLocationInteractionSP& interaction);
void ExecuteInteraction(const Shared<TerritoryLocationSP>& location,
                        const Shared<TerritoryLocationInteractionSP>& interaction);
// Both, and tells the player what it has cost him.
void DoInteraction(const Shared<TerritoryLocationSP>& location,
                   const Shared<TerritoryLocationInteractionSP>& interaction);
// With the sect's fame, where its row says so.
int LevelOf(const TerritoryLocationInteractionSP& interaction);

// --- Windows that it asks for ---

struct LookAtTheater {
    using Answer = void;
    Shared<TheaterSP> theater;
    Shared<RoleSP> visitor;  // nobody: the sect itself
};
// The tree is opened at its first node, unless it is open already.
struct ExploreLocation {
    using Answer = void;
    std::string treeKey, rootNodeKey;
    int initialPoints = 0;
};

}  // namespace Vellmoor
