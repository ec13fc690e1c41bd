// Makes rooms for whoever asks, and tells him where they are.
#pragma once

#include <string>

#include "server/web/web_server.h"

namespace Vellmoor::server {

class RoomServer;

// They are where the client has reached this server, or at the public host if there is one.
WebRoute RoomRoute(RoomServer& rooms, const std::string& publicHost);

}  // namespace Vellmoor::server
