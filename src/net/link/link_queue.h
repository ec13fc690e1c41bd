// Everything that reaches a link from other threads, in its order: what it shall send, signals, and
// datagrams.
#pragma once

#include <cstdint>
#include <mutex>
#include <vector>

#include "util/tasks/smart_buffer.h"
#include "util/tasks/switch_queue.h"

namespace Vellmoor {

enum class RDTDataDirection { SEND, RECEIVE, SIGNAL };
enum class RDTSigals { WakeUp, PoliteClose, RuteClose, ReceiveFail };

struct RDTSBState {
    RDTDataDirection Direction = RDTDataDirection::SEND;
    RDTSigals Signal = RDTSigals::WakeUp;
    // Of a datagram: the link's clock as it came, and the process's, in steps of 100 nanoseconds.
    uint32_t TS = 0;
    int64_t UDPRawTS = 0;
};

using LinkItem = SmartBufferEx<RDTSBState>;
using LinkQueue = SwitchQueue<LinkItem>;

inline LinkItem SignalItem(RDTSigals signal) {
    LinkItem item;
    item.State = {RDTDataDirection::SIGNAL, signal};
    return item;
}

// Keeps messages back until they can all leave together. A signal takes them along.
class BatchSendHeler {
  public:
    explicit BatchSendHeler(LinkQueue& queue) : queue_(queue) {}

    void Send(LinkItem item) {
        std::lock_guard guard(lock_);
        bool isSignal = item.State.Direction == RDTDataDirection::SIGNAL;
        waiting_.push_back(std::move(item));
        if (isSignal || !isActive_) Flush();
    }
    void SetBatchActive(bool active) {
        std::lock_guard guard(lock_);
        isActive_ = active;
        if (!active && !waiting_.empty()) Flush();
    }

  private:
    void Flush() { queue_.EnqueueList(std::exchange(waiting_, {})); }

    LinkQueue& queue_;
    std::mutex lock_;
    bool isActive_ = false;
    std::vector<LinkItem> waiting_;
};

}  // namespace Vellmoor
