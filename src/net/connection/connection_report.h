// What the log tells of a connection: age, traffic, how fast heartbeats are answered, and how it ended.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/connection/socket_line.h"
#include "net/wire/error_code.h"
#include "util/common/clocks.h"
#include "util/tasks/fixed_circular_queue.h"

namespace Vellmoor {

class ConnectionReport {
  public:
    ConnectionReport(const SocketLine& line, std::string remote, int32_t seqId);

    void AddRoundTrip(int32_t ms) { roundTrips_.Enqueue(ms); }

    // This connection's figures and those of all. They are news when a connection ends, and details before.
    void LogNetDebugInfo(bool info, std::string_view suffix = "") const;
    void LogClose(ErrorCode code, std::string_view reason) const;

  private:
    std::string Age() const;

    const SocketLine& line_;
    const std::string remote_;  // "host:port"
    const int32_t seqId_;
    Stopwatch age_;
    FixedCircularQueue<int32_t> roundTrips_{1024};
};

}  // namespace Vellmoor
