// Hears of every request that failed, and restores the session: one attempt at a time, further and further
// apart. What the game saves waits in the client's queue meanwhile.
#pragma once

#include "net/client/action_error_handler.h"
#include "net/client/i_action_client.h"

namespace Vellmoor {

class ReconnectUIDefaultErrorHandler final : public IActionClientDefaultErrorHandler {
  public:
    void OnActionError(IActionClient& client, int32_t socketSeqId, const GameAction& action, ErrorCode code,
                       const std::string& message) override;

  private:
    // The client whose session is being renewed; empty once there is another one.
    Shared<IActionClient> Client() const;
    void TryLater();
    void Try();
    void Finish();
    void GiveUp(const std::string& reason);
    float NextPause();

    int32_t _LastErrorSocketSeqId = -1;
    int32_t clientSeqId_ = 0;  // of the client that had the last break
    bool isRenewing_ = false;
    float pause_ = 0;  // before the next try
    double lastTry_ = 0;
};

}  // namespace Vellmoor
