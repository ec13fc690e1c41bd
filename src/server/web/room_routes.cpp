#include "server/web/room_routes.h"

#include "server/rooms/room_server.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor::server {

WebRoute RoomRoute(RoomServer& rooms, const std::string& publicHost) {
    using GameService::CreateRoomAsGuest;
    auto create = [&rooms, publicHost](const WebRequest& request) {
        auto response =
            rooms.GetRooms().Create(KTSmartJsonExtensions::KTSmartFromJson<CreateRoomAsGuest>(request.body));
        response.ClientIP = request.clientHost;
        auto& place = response.RoomInfo.RoomEndPoint;
        if (response.Success)
            place = {static_cast<uint32_t>(place.RoomKey),
                     {publicHost.empty() ? request.reachedHost : publicHost, rooms.Port()}};
        return WebAnswer{KTSmartJsonExtensions::KTSmartToJson(response)};
    };
    return {"POST", std::string(CreateRoomAsGuest::route.Path), create};
}

}  // namespace Vellmoor::server
