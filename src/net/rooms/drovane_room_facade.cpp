/*
 * Copies a game's description into the shared configuration and then starts the room setup. The
 * copy has to come first, because the setup's steps take their servers, limits and callbacks from
 * there and not from arguments.
 */
#include "net/rooms/drovane_room_facade.h"

namespace Vellmoor {

engine::RoutineOf<bool> DrovaneRoomFacade::StartGameQuick(const DrovaneGame& game,
                                                          const std::string& userName,
                                                          const std::string& secret) {
    auto& config = DrovaneClientConfig::Current();
    config.GameServerURL = game.gameServerURL;
    config.IdServerURL = game.iDServerURL;
    config.RoomLogicPK = game.roomLogicPK;
    config.RoomSetupDataFunc = game.roomSetupDataFunc;
    config.RoomMaxUserCount = game.maxUserCount;
    config.RoomExpireMS = game.roomExpireMS;
    config.StartGameAction = game.startGameAction;
    // Drops the link, which the game does not ask for, and lets a game leave out onGameExit:
    // calling an empty std::function would throw.
    config.OnGameExit = [exit = game.onGameExit](IPlayerLinkClient*) {
        if (exit) exit();
    };
    config.UserName = userName;
    return DrovaneRoomSetup::StartGameQuick(game.gameName, secret, game.forceCreateNewRoom, game.roomName);
}

}  // namespace Vellmoor
