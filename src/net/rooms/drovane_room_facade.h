// The entry for a game that is played in rooms of the platform: tells it who plays what, and waits for the
// start.
//     bool hasBegun = co_await DrovaneRoomFacade::StartGameQuick(game, userName, SecretOf(password));
#pragma once

#include "net/rooms/drovane_client_config.h"
#include "net/rooms/drovane_room_setup.h"

namespace Vellmoor {

struct DrovaneGame {
    std::string gameName;
    std::string gameServerURL, iDServerURL;
    std::string roomLogicPK;
    int32_t maxUserCount = 0;
    int32_t roomExpireMS = 20000;
    std::function<std::string()> roomSetupDataFunc;
    std::function<void()> startGameAction;
    std::function<void()> onGameExit;
    bool forceCreateNewRoom = false;
    std::string roomName;
};

class DrovaneRoomFacade {
  public:
    static engine::RoutineOf<bool> StartGameQuick(const DrovaneGame& game, const std::string& userName,
                                                  const std::string& secret);
};

}  // namespace Vellmoor
