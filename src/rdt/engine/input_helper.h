// The receiving side: segments in whatever order they come, put in order again, and whole messages.
#pragma once

#include <atomic>
#include <cstdint>
#include <deque>
#include <memory>
#include <optional>
#include <string>

#include "rdt/engine/segment.h"
#include "rdt/engine/segment_pool.h"

namespace Vellmoor {

class CInputHelper {
  public:
    explicit CInputHelper(CSegPool& pool) : pool_(pool) {}

    std::atomic<uint32_t> RcvWinUpLimit = 64;
    std::atomic<uint32_t> RemoteReceiveQueueFreeSlots = 64;  // as the peer said last

    // Whether a segment may be acknowledged: neither lies too far ahead to be kept.
    bool IsWithinWindow(uint32_t sn) const { return static_cast<int32_t>(sn - next_ - RcvWinUpLimit) < 0; }
    // False for one that has come before. Parts of a message that don't fit together are a
    // DataInvalidException.
    bool Add(const SegmentHead& head, std::string_view payload);

    int32_t PeekSize() const;  // of the first message, -1 when it isn't whole
    struct Message {
        std::string bytes;
        bool madeRoom;  // where there was none
    };
    std::optional<Message> Recv();

    // From any thread.
    uint32_t ReceiveNext() const { return next_; }
    uint32_t ReceiveQueueFreeSlots() const;
    int32_t RcvQueueCount() const { return queueCount_; }
    int32_t RcvBufCount() const { return bufferCount_; }
    std::atomic<uint32_t> ReceivedMax = 0, BufferedMax = 0;

    std::string CurrentRcvAppSeqStr() const;  // the message that is coming in, for the log

  private:
    void MoveInOrder();

    CSegPool& pool_;
    std::deque<std::unique_ptr<Segment>> buffer_, queue_;
    std::atomic<uint32_t> next_ = 0;
    std::atomic<int32_t> queueCount_ = 0, bufferCount_ = 0;
    // Of the message whose parts come in order now.
    int32_t appSeq_ = 0, parts_ = -1, partsLeft_ = 0;
};

}  // namespace Vellmoor
