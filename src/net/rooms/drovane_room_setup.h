// Leads a player into a room: his account proves who he is, then he joins the first room with a free place,
// or has one made. The start action of DrovaneClientConfig begins the game there.
#pragma once

#include <string>

#include "base/errors.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

// A step came to nothing; its cause is nested in it.
class DrovaneRoomSetupException : public Error {
  public:
    explicit DrovaneRoomSetupException(const std::string& message) : Error(message) {}
    DrovaneRoomSetupException(bool isWarn, const std::string& message) : Error(message), IsWarn(isWarn) {}

    const bool IsWarn = false;  // the platform has turned it down in good order
};

namespace DrovaneRoomSetup {

// How the player proves who he is, as JSON: by his password, or by the token of an earlier login on that
// device.
std::string SecretOf(const std::string& password);
std::string SecretOf(const std::string& token, const std::string& deviceId);

// Whether the game has begun. What went wrong stands in the log.
engine::RoutineOf<bool> StartGameQuick(std::string gameName, std::string secret, bool forceCreateNewRoom,
                                       std::string roomName);

}  // namespace DrovaneRoomSetup

}  // namespace Vellmoor
