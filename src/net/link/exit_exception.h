// Ends a link from the middle of its work.
#pragma once

#include "base/errors.h"
#include "rdt/status/player_link_status.h"

namespace Vellmoor {

class ExitException : public Error {
  public:
    ExitException(PlayerLinkStatus status, const std::string& message) : Error(message), Status(status) {}
    PlayerLinkStatus Status;
};

}  // namespace Vellmoor
