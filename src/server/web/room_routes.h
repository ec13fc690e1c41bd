// Makes rooms for whoever asks, and tells him where they are.
#pragma once

#include <string>

#include "backend/game_service.h"
#include "server/web/web_server.h"

namespace Vellmoor::server {

class RoomServer;

// Rooms are where the client has reached this server, or at the public host if there is one.
void PlaceRoom(GameService::Room& room, const WebRequest& request, const RoomServer& rooms,
               const std::string& publicHost);
WebAnswer MakeRoom(RoomServer& rooms, const std::string& publicHost, const WebRequest& request,
                   const GameService::CreateRoomBasic& asked);
WebRoute RoomRoute(RoomServer& rooms, const std::string& publicHost);

}  // namespace Vellmoor::server
