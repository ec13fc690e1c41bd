// The acknowledgements that wait: many of them leave together, and none waits for long.
#pragma once

#include <atomic>
#include <cstdint>
#include <utility>
#include <vector>

#include "rdt/engine/segment.h"

namespace Vellmoor {

class CCmdHelper {
  public:
    struct Ack {
        uint32_t sn, ts;
    };

    void AddAck(Ack ack, int64_t latest) {
        if (acks_.empty()) nextSendTime_ = latest;
        acks_.push_back(ack);
        ++count_;
    }
    int64_t NextSendTime() const { return nextSendTime_; }

    const std::vector<Ack>& Acks() const { return acks_; }
    void Clear() {
        acks_.clear();
        count_ = 0;
        nextSendTime_ = never;
    }
    int32_t Count() const { return count_; }  // from any thread

  private:
    std::vector<Ack> acks_;
    std::atomic<int32_t> count_ = 0;
    int64_t nextSendTime_ = never;
};

}  // namespace Vellmoor
