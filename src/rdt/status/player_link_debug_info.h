// What a link has carried, and when. One thread writes it, any may read it.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>

#include "rdt/status/data_size_counter.h"
#include "util/tasks/band_width_usage.h"

namespace Vellmoor {

class PlayerLinkDebugInfo {
  public:
    // The clock gives milliseconds.
    explicit PlayerLinkDebugInfo(std::function<int64_t()> clock);

    static constexpr int64_t notYet = -1;
    const int64_t CreatedTime;
    std::atomic<int64_t> ConnectTime = notYet, ConnectedTime = notYet, ExitTime = notYet;

    BandWidthUsage RAWSendBandwidth, RAWRecvBandwidth;  // whole datagrams
    SRDataSizeCounter AppData, UdpHeader, RDTUpHeader;

    double RunningSeconds() const;  // from its connecting to its end, or until now
    double ActiveSeconds() const;   // until the last datagram

  private:
    const std::function<int64_t()> clock_;
};

}  // namespace Vellmoor
