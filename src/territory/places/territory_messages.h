// What the land tells whoever shows it.
#pragma once

#include <string>

#include "app/core/events/messages.h"

namespace Vellmoor {

// A place can be seen from now on, or no more, or something else stands there.
struct TerritoryLocationDisplyStateChange {};
// Something about a place is no longer as it was: somebody builds there, or has finished.
struct TerritoryLocationUIRefresh {};

// There are other places or groups than before.
struct TerritoryLocationMapUIRefresh {};
// Something can no longer be done.
struct RemoveInteractionTable {
    std::string tableKey;
};

}  // namespace Vellmoor
