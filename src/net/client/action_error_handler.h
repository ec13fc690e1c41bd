// What the application does about failures that no request deals with itself: it restores the connection and
// then resumes or clears the client's queue.
#pragma once

#include <cstdint>
#include <string>

#include "net/wire/error_code.h"

namespace Vellmoor {

class GameAction;
class IActionClient;

class IActionClientDefaultErrorHandler {
  public:
    virtual ~IActionClientDefaultErrorHandler() = default;

    // Several failures of one connection carry its number, so that they can be treated as one. A connection
    // that breaks while nothing waits for an answer is reported with action 7.
    virtual void OnActionError(IActionClient& client, int32_t socketSeqId, const GameAction& action,
                               ErrorCode code, const std::string& message) = 0;
};

// For applications that have none of their own: it only logs, so a queue that has paused stays so.
class TrapActionClientDefaultErrorHandler : public IActionClientDefaultErrorHandler {
  public:
    void OnActionError(IActionClient& client, int32_t socketSeqId, const GameAction& action, ErrorCode code,
                       const std::string& message) override;
};

}  // namespace Vellmoor
