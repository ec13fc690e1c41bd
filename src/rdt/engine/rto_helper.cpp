#include "rdt/engine/rto_helper.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

namespace Vellmoor {

void CRTOHelper::Update(int64_t rtt, uint32_t flushInterval) {
    last_ = static_cast<int32_t>(rtt);
    samples_[count_ % RTTARRAY_SIZE] = last_.load();
    ++count_;

    // In 64 bits: the peer may claim any time.
    int64_t smoothed = srtt_, variation = rttvar_;
    if (smoothed == 0) {
        variation = rtt / 10;
        smoothed = rtt;
    } else {
        variation = (3 * variation + std::abs(rtt - smoothed)) / 4;
        smoothed = std::max<int64_t>(1, (rtt + 7 * smoothed) / 8);
    }
    srtt_ = static_cast<int32_t>(smoothed);
    rttvar_ = static_cast<int32_t>(variation);
    int64_t wait = smoothed + std::max({int64_t{flushInterval}, 4 * variation, int64_t{10}});
    rto_ = static_cast<uint32_t>(std::clamp<int64_t>(wait, RX_MinRTO, IRDT_RTO_MAX));
}

RttInfo CRTOHelper::GetRttVerboseInfo() const {
    RttInfo info{std::numeric_limits<int32_t>::max(), 0, 0, last_, srtt_, rttvar_};
    size_t count = std::min<size_t>(count_, RTTARRAY_SIZE);
    int64_t sum = 0;
    for (size_t i = 0; i < count; ++i) {
        int32_t sample = samples_[i];
        info.min = std::min(info.min, sample);
        info.max = std::max(info.max, sample);
        sum += sample;
    }
    if (count > 0) info.avg = static_cast<int32_t>(sum / static_cast<int64_t>(count));
    return info;
}

}  // namespace Vellmoor
