// What a game says of the rooms that it is played in, and what their platform has answered. One run at a
// time: the next one overwrites it.
#pragma once

#include <functional>
#include <string>

#include "backend/game_service.h"

namespace Vellmoor {

class IPlayerLinkClient;

struct DrovaneClientConfig {
    static DrovaneClientConfig& Current();

    // Told by whoever starts.
    std::string GameServerURL, IdServerURL;
    std::string RoomLogicPK;                         // which game is played
    std::function<std::string()> RoomSetupDataFunc;  // of a new room, as JSON
    int32_t RoomMaxUserCount = 0;
    int32_t RoomExpireMS = 0;
    std::string UserName;
    std::function<void()> StartGameAction;               // once a room is known
    std::function<void(IPlayerLinkClient*)> OnGameExit;  // to be called when the game's line has ended

    // Found out on the way.
    std::string Token;
    int32_t UserId = 0;
    GameService::Room TheRoom;
    std::string MyIP;  // as the platform has seen it

    std::string IdServerHostPort() const;  // "host:80"
};

}  // namespace Vellmoor
