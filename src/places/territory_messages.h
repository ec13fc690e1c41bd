// What the land tells whoever shows it.
#pragma once

#include <string>

#include "app/core/events/messages.h"
#include "base/shared.h"

namespace Vellmoor {

class TerritoryLocationSP;

// A place can be seen from now on, or no more, or something else stands there.
struct TerritoryLocationDisplyStateChange {};
// Something about a place is no longer as it was: somebody builds there, or has finished.
struct TerritoryLocationUIRefresh {};

// The player has looked at what happens somewhere.
struct EventsSeen {};

// There are other places or groups than before. One that the player has just reached is shown to him.
struct TerritoryLocationMapUIRefresh {
    Shared<TerritoryLocationSP> reached = {};
};
// Where the player has been led, this is what he came for.
struct HappeningPointedOut {
    std::string title;
};
// Something can no longer be done.
struct RemoveInteractionTable {
    std::string tableKey;
};

}  // namespace Vellmoor
