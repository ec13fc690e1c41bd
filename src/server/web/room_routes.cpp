/*
 * Makes rooms from JSON requests and fills in the endpoint at which a client finds them. MakeRoom
 * serves both the guests' route here and the platform's route that asks for a pass, and PlaceRoom
 * also serves the platform's list of rooms.
 */
#include "server/web/room_routes.h"

#include "server/rooms/room_server.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor::server {

void PlaceRoom(GameService::Room& room, const WebRequest& request, const RoomServer& rooms,
               const std::string& publicHost) {
    // The key is read from the old endpoint before that is replaced. Key 7 without a public host
    // becomes 7 at the host this client has reached, with the room server's port.
    room.RoomEndPoint = {static_cast<uint32_t>(room.RoomEndPoint.RoomKey),
                         {publicHost.empty() ? request.reachedHost : publicHost, rooms.Port()}};
}

WebAnswer MakeRoom(RoomServer& rooms, const std::string& publicHost, const WebRequest& request,
                   const GameService::CreateRoomBasic& asked) {
    auto response = rooms.GetRooms().Create(asked);
    response.ClientIP = request.clientHost;
    if (response.Success) PlaceRoom(response.RoomInfo, request, rooms, publicHost);
    return {KTSmartJsonExtensions::KTSmartToJson(response)};
}

WebRoute RoomRoute(RoomServer& rooms, const std::string& publicHost) {
    using GameService::CreateRoomAsGuest;
    return {"POST", std::string(CreateRoomAsGuest::route.Path),
            [&rooms, publicHost](const WebRequest& request) {
                return MakeRoom(rooms, publicHost, request,
                                KTSmartJsonExtensions::KTSmartFromJson<CreateRoomAsGuest>(request.body));
            }};
}

}  // namespace Vellmoor::server
