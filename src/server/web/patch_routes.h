// Hands out the patches of the game: everybody may read what lies in that folder, and nothing else.
#pragma once

#include <string>
#include <vector>

#include "server/web/web_server.h"

namespace Vellmoor::server {

std::vector<WebRoute> PatchRoutes(const std::string& folder);

}  // namespace Vellmoor::server
