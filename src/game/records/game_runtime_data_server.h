// Sends the changes of the save root to the role that plays, over the player's session.
#pragma once

#include "game/records/runtime_data_server.h"

namespace Vellmoor {

class GameRuntimeDataServer final : public IRuntimeDataServer {
  public:
    DateTime Now() override;
    void Submit(const JsonTable& changes, const std::string& log,
                std::function<void(SubmitResult result)> answer) override;
};

}  // namespace Vellmoor
