// A scheduler that times its loops, to find out why messages are late. Any thread may read the figures.
#pragma once

#include <mutex>

#include "util/tasks/band_width_usage.h"
#include "util/tasks/ticked_task_run_log.h"
#include "util/tasks/ticked_task_sceduler.h"

namespace Vellmoor {

class TickedTaskScedulerTraced : public TickedTaskSceduler {
  public:
    using TickedTaskSceduler::TickedTaskSceduler;

    void OnTick() override;

    void SetEnableTrace(bool enabled) { enableTrace_ = enabled; }
    void ResetMax();
    double CoveredPercent() const;  // the share of the last second that was spent in loops
    std::string LastLoopInfo() const;
    std::string Last100RunLog() const;

    // For the transport, which works inside of the loop: what it sent and received there.
    int UDPSentCountThisLoop = 0;
    Stopwatch UDPSendCostSw;
    int UDPInputCountThisLoop = 0;
    int64_t FirstUDPTSThisLoop = 0, LastUDPTSThisLoop = 0;

  private:
    struct LastAndMax {
        int last = 0, max = 0;
        void Note(int value) { max = std::max(max, last = value); }
        std::string ToText() const;
    };
    void Note(int64_t start, int64_t end);

    std::atomic<bool> enableTrace_ = true;
    BandWidthUsage coverery_;

    mutable std::mutex lock_;
    TickedTaskRunLogs runLog_;
    LastAndMax delay_, cost_, sendCost_;
    int64_t lastEnd_ = 0;
};

}  // namespace Vellmoor
