// What each loop of a traced scheduler did: when it ran, what it cost, what it sent and received. For those
// who look for delays in the network.
#pragma once

#include <cstdint>
#include <string>

#include "util/tasks/fixed_circular_queue.h"

namespace Vellmoor {

// Times are in steps of 100 nanoseconds.
struct TickedTaskRunLog {
    int64_t StartTS = 0;
    int Cost = 0;
    int Margin = 0;  // from the end of the loop before
    int UDPInputCount = 0;
    int64_t UDPInputTSFirst = 0, UDPInputTSLast = 0;
    int UDPSentCount = 0;
    int UDPSendCost = 0;
};

class TickedTaskRunLogs {
  public:
    void Add(const TickedTaskRunLog& loop) { loops_.Enqueue(loop); }
    // The newest loops, one a line; D and C mark those that came late or took long.
    std::string Report() const;

  private:
    FixedCircularQueue<TickedTaskRunLog> loops_{4096};
};

}  // namespace Vellmoor
