// The sending side: messages cut into segments, those that wait for room in the peer's window, and those that
// are under way until the peer has them.
#pragma once

#include <atomic>
#include <cstdint>
#include <deque>
#include <functional>
#include <memory>
#include <string_view>

#include "rdt/engine/segment.h"
#include "rdt/engine/segment_pool.h"
#include "util/tasks/auto_reset_event.h"

namespace Vellmoor {

// How things stand at this moment.
struct SendTerms {
    int64_t now;
    uint32_t window;  // segments that may be under way
    uint32_t rto;
    uint16_t freeSlots;  // in our own receive queue
    uint32_t una;        // all below it has come here
};

class CSendHelper {
  public:
    explicit CSendHelper(CSegPool& pool) : pool_(pool) {}

    bool NoDelayOption = false;
    std::atomic<uint32_t> FastResend = UINT32_MAX;  // by so many acknowledgements of later ones
    std::atomic<uint32_t> SndWinUpLimit = 64;
    // Where little is under way, one later acknowledgement is enough, as long as nothing new is to be sent.
    bool EnableEarlyRetransmit = false;
    int64_t EarlyReTXInterval = 10;  // ms, at least, between two looks for such segments

    void Queue(std::string_view message, size_t mss, uint16_t appSeq, int32_t loopNo);
    void MoveIntoWindow(const SendTerms& terms);
    // Gives what has to go out now to `output`, in its order.
    struct Resent {
        bool quick = false, lost = false;
    };
    Resent Flush(const SendTerms& terms, const std::function<void(const Segment&)>& output);
    int64_t NextFlushTime(const SendTerms& terms) const;

    // What the peer has. Both give the segments to `removed` before they forget them.
    using Removed = std::function<void(const Segment&)>;
    void RemoveBelow(uint32_t una, const Removed& removed);
    void RemoveAcked(uint32_t sn, const Removed& removed);

    // From any thread.
    uint32_t SendUNA() const { return una_; }  // the first that the peer hasn't acknowledged
    uint32_t SendSNNext() const { return next_; }
    int32_t SndQueueCount() const { return queueCount_; }
    int32_t SndBufCount() const { return bufferCount_; }
    int64_t SndQueueDataSize() const { return queueSize_; }
    int64_t SndBufDataSize() const { return bufferSize_; }
    int64_t SendingDataSize() const { return queueSize_ + bufferSize_; }
    int64_t SentDataSize() const { return sentSize_; }  // that the peer has
    bool Empty() const { return queueCount_ == 0 && bufferCount_ == 0; }
    // The message numbers of the first that is under way, and of the first that waits; -1 when there is none.
    int32_t CurrentSendAppSeq() const { return buffer_.empty() ? -1 : buffer_.front()->head.appSeq; }
    int32_t CurrentWaitAppSeq() const { return queue_.empty() ? -1 : queue_.front()->head.appSeq; }
    std::string CurrentWaitAppSeqStr() const;  // with the last message's, for the log

    // Somebody who sends a lot waits for one of these: some of what was queued is under way, and less than
    // the threshold is queued.
    AutoResetEvent SndQueueShortened, SndQueueLowEvent;
    std::atomic<bool> EnableSndQueueShortenedEvent = false;
    std::atomic<int64_t> SndQueueLowEventThreshold = std::numeric_limits<int64_t>::min();

  private:
    bool HasRoom(const SendTerms& terms) const {
        return static_cast<int32_t>(una_ + terms.window - next_) >= 1;
    }
    // Whether so many acknowledgements have passed it since it was sent, and that isn't just now.
    static bool IsOvertaken(const Segment& segment, uint32_t count, int64_t now) {
        return segment.fastack >= count && now - segment.sentTime > segment.rto / 2;
    }
    void Remove(std::deque<std::unique_ptr<Segment>>::iterator place, const Removed& removed);
    void ResetUNA() { una_ = buffer_.empty() ? next_.load() : buffer_.front()->head.sn; }

    CSegPool& pool_;
    std::deque<std::unique_ptr<Segment>> queue_, buffer_;
    std::atomic<uint32_t> una_ = 0, next_ = 0;
    std::atomic<int32_t> queueCount_ = 0, bufferCount_ = 0;
    std::atomic<int64_t> queueSize_ = 0, bufferSize_ = 0, sentSize_ = 0;
    int32_t maxAppSeq_ = -1;  // of the last message
    bool hasNew_ = false;     // since the last flush
    int64_t lastFlush_ = 0;
};

}  // namespace Vellmoor
