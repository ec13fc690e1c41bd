// The folder with the patches of the game, as their publisher has laid it out.
#pragma once

#include <string>

#include "backend/patches.h"

namespace Vellmoor::server {

// Those of the highest version; none where there is none, or no folder.
Shared<Patches> NewestPatches(const std::string& folder);

}  // namespace Vellmoor::server
