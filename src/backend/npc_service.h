// Players without a person behind them, whom the back end sends into a room.
#pragma once

#include "backend/room_end_point.h"
#include "backend/service_attrs.h"

namespace Vellmoor::NPCService {

struct StartNPC : IReturnVoid {
    static constexpr RouteAttribute route{"/NPC/Start"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(RoomEndPoint, TheRoomEndPoint);
};

NAMED_ENUM(ExitModeType, WITH_CREATOR = 0, FIXED = 1);

struct StartNPCEx : StartNPC {
    static constexpr RouteAttribute route{"/NPC/StartEx"};
    FIELD(ExitModeType, ExitMode);
    FIELD(int32_t, LifeMS);
};

}  // namespace Vellmoor::NPCService
