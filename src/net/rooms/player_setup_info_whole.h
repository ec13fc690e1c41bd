// What somebody needs to play in a room: where it is, and two texts that the room's logic and its players
// understand.
#pragma once

#include "backend/room_end_point.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

struct PlayerSetupInfoWhole {
    PlayerSetupInfoWhole() = default;
    PlayerSetupInfoWhole(const Vellmoor::RoomEndPoint& roomEndPoint, const Text& playerSetup,
                         const Text& sharedClientLogicSetup)
        : RoomEndPoint(roomEndPoint),
          PlayerSetup(playerSetup),
          ClientLogicSetupShared(sharedClientLogicSetup) {}

    // Reads both texts as the records that they are.
    template <class Player, class Shared>
    Vellmoor::RoomEndPoint Convert(Player& player, Shared& shared) const {
        player = KTSmartJsonExtensions::KTSmartFromJson<Player>(PlayerSetup);
        shared = KTSmartJsonExtensions::KTSmartFromJson<Shared>(ClientLogicSetupShared);
        return RoomEndPoint;
    }

    FIELD(Vellmoor::RoomEndPoint, RoomEndPoint);
    FIELD(Text, PlayerSetup);  // JSON
    FIELD(Text, ClientLogicSetupShared);
};

}  // namespace Vellmoor
