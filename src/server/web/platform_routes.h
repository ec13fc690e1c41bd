// Leads players into rooms by their accounts here: who shows his password or the token of his last login gets
// a pass for a while, and with it the list of rooms, or one of his own.
#pragma once

#include <vector>

#include "server/web/web_server.h"

namespace Vellmoor::server {

struct Hall;
class RoomServer;

std::vector<WebRoute> PlatformRoutes(Hall& hall, RoomServer& rooms, const std::string& publicHost);

}  // namespace Vellmoor::server
