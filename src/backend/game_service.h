// Rooms: who plays where, which have a free place, and how one is made.
#pragma once

#include "backend/optional_fields.h"
#include "backend/room_end_point.h"
#include "backend/service_attrs.h"

namespace Vellmoor::GameService {

struct Room {
    FIELD(int32_t, Id);
    FIELD(Text, RoomLogicPK);  // which game is played there
    FIELD(Text, Name);
    FIELD(Text, Author);
    // Written with its namespace, because the field has the type's own name, which would otherwise
    // change its meaning within the struct.
    FIELD(Vellmoor::RoomEndPoint, RoomEndPoint);
    FIELD(Text, ClientLogicSetupShared);
    FIELD(int32_t, MaxUserCount);
    FIELD(int32_t, ExpireMS);
    FIELD(Text, Status);
    FIELD(std::vector<Text>, Users);

    // Counted from the list, so that it cannot disagree with Users.
    int32_t UserCount() const { return static_cast<int32_t>(Users.size()); }
};

struct GetRoom : IReturn<Room> {
    static constexpr RouteAttribute route{"/Room/GetRoom"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(Text, RoomLogicPK);
    FIELD(Text, Name);
};

struct GetRoomFromId : IReturn<Room> {
    static constexpr RouteAttribute route{"/Room/GetRoomFromId"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(Text, RoomLogicPK);
    FIELD(int32_t, id);
};

struct GetRoomListResponse {
    // No value means that the answer had no list; a list without items means that it was there and
    // empty.
    FIELD(OptionalList<Room>, Rooms);
    FIELD(Text, ClientIP);
};

// The path differs from the struct's name, so the address has to come from `route`.
struct GetRoomList : IReturn<GetRoomListResponse> {
    static constexpr RouteAttribute route{"/Room/GetAll"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(Text, RoomLogicPK);
};

struct CreateRoomResponse {
    FIELD(Room, RoomInfo);
    // To be looked at before RoomInfo, which is a plain value and exists even if no room was made.
    FIELD(bool, Success);
    FIELD(Text, ErrorMsg);
    FIELD(Text, ClientIP);
    FIELD(int32_t, CurrentRoomCount);
};

// What both ways of making a room share; a field added here travels with either of them, and
// IsValid serves both.
struct CreateRoomBasic {
    FIELD(Text, RoomLogicPK);
    FIELD(Text, Name);
    FIELD(int32_t, MaxUserCount);
    FIELD(Text, RoomLogicSetupData);
    FIELD(int32_t, ExpireMS, 20000);

    bool IsValid() const;
};

struct CreateRoom : CreateRoomBasic, IReturn<CreateRoomResponse> {
    static constexpr RouteAttribute route{"/Room/Create"};
    static constexpr AuthenticateAttribute authenticate{};
};

// Has no `authenticate`, so no login tells who asks: the guest brings a name of his own.
struct CreateRoomAsGuest : CreateRoomBasic, IReturn<CreateRoomResponse> {
    static constexpr RouteAttribute route{"/Room/CreateAsGuest"};
    FIELD(Text, GuestName);
};

struct RoomHeartBeat : IReturnVoid {
    // {Id} is filled from the field of that name, so the two must be renamed together.
    static constexpr RouteAttribute route{"/Room/HeartBeat/{Id}"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(int32_t, Id);
    FIELD(Text, Status);
    FIELD(std::vector<Text>, Users);
};

}  // namespace Vellmoor::GameService
