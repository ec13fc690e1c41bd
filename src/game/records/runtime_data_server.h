// The game server as the save root needs it: it takes changes, and its clock says when to send the next.
#pragma once

#include <functional>
#include <string>

#include "base/date_time.h"
#include "base/enum_names.h"

namespace Vellmoor {

// An account is lost when somebody plays it elsewhere, or when the server has closed it.
NAMED_ENUM(SubmitResult, Stored, Refused, AccountLost);

class JsonTable;

class IRuntimeDataServer {
  public:
    virtual ~IRuntimeDataServer() = default;

    virtual DateTime Now() = 0;  // an error before the clocks were compared
    // Answers on the main thread, and not before the server has answered, however long the way to it is
    // broken.
    virtual void Submit(const JsonTable& changes, const std::string& log,
                        std::function<void(SubmitResult result)> answer) = 0;
};

}  // namespace Vellmoor
