// How long the way there and back takes, and so how long an engine waits before it sends something again.
#pragma once

#include <array>
#include <atomic>
#include <cstdint>

namespace Vellmoor {

struct RttInfo {
    int32_t min, max, avg, last, smoothed, var;
};

class CRTOHelper {
  public:
    static constexpr uint32_t IRDT_RTO_NDL = 30, IRDT_RTO_MIN = 100, IRDT_RTO_DEF = 30, IRDT_RTO_MAX = 1000;

    void Update(int64_t rtt, uint32_t flushInterval);
    uint32_t RX_RTO() const { return rto_; }
    uint32_t RX_MinRTO = IRDT_RTO_MIN;

    // From any thread. The first three are of the last 1024 samples.
    RttInfo GetRttVerboseInfo() const;

  private:
    static constexpr size_t RTTARRAY_SIZE = 1024;

    std::array<std::atomic<int32_t>, RTTARRAY_SIZE> samples_{};
    std::atomic<size_t> count_ = 0;  // of all samples
    std::atomic<int32_t> last_ = 0, srtt_ = 0, rttvar_ = 0;
    std::atomic<uint32_t> rto_ = IRDT_RTO_DEF;
};

}  // namespace Vellmoor
