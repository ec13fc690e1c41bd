// The game server as the save root needs it: it takes changes, and its clock says when to send the next.
#pragma once

#include <functional>
#include <string>

#include "base/date_time.h"

namespace Vellmoor {

class JsonTable;

class IRuntimeDataServer {
  public:
    virtual ~IRuntimeDataServer() = default;

    virtual DateTime Now() = 0;  // an error before the clocks were compared
    // Answers on the main thread, with 0 when the changes are stored.
    virtual void Submit(const JsonTable& changes, const std::string& log,
                        std::function<void(int result)> answer) = 0;
};

}  // namespace Vellmoor
