#include "rdt/engine/send_helper.h"

#include "base/errors.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

// Sequence numbers go round.
bool IsBelow(uint32_t a, uint32_t b) {
    return static_cast<int32_t>(a - b) < 0;
}

}  // namespace

void CSendHelper::Queue(std::string_view message, size_t mss, uint16_t appSeq, int32_t loopNo) {
    constexpr size_t mostParts = 255;
    if (message.empty()) throw Error("RDTLib.Send(bufsize不可以为0)");
    size_t count = (message.size() + mss - 1) / mss;
    if (count > mostParts) throw Error(StringExt::f("RDTLib.Send(bufsize不可以超过{0})", mss * mostParts));

    maxAppSeq_ = appSeq;
    queueSize_ += static_cast<int64_t>(message.size());
    queueCount_ += static_cast<int32_t>(count);
    for (; count > 0; --count) {
        auto part = message.substr(0, mss);
        message.remove_prefix(part.size());
        auto segment = pool_.PopSegment(part);
        segment->head.frg = static_cast<uint8_t>(count - 1);
        segment->head.len = static_cast<uint16_t>(part.size());
        segment->head.appSeq = appSeq;
        segment->BirthLoop = loopNo;
        queue_.push_back(std::move(segment));
    }
}

void CSendHelper::MoveIntoWindow(const SendTerms& terms) {
    while (!queue_.empty() && HasRoom(terms)) {
        auto& segment = buffer_.emplace_back(std::move(queue_.front()));
        queue_.pop_front();
        segment->head.cmd = IRDT_CMD_PUSH;
        segment->head.sn = next_++;
        segment->head.ts = static_cast<uint32_t>(terms.now);
        --queueCount_;
        ++bufferCount_;
        queueSize_ -= segment->head.len;
        bufferSize_ += segment->head.len;
        hasNew_ = true;
        if (EnableSndQueueShortenedEvent) SndQueueShortened.Set();
        if (queueSize_ < SndQueueLowEventThreshold) SndQueueLowEvent.Set();
    }
}

CSendHelper::Resent CSendHelper::Flush(const SendTerms& terms,
                                       const std::function<void(const Segment&)>& output) {
    Resent resent;
    bool hasNew = std::exchange(hasNew_, false);
    bool looksEarly = EnableEarlyRetransmit && !hasNew;
    lastFlush_ = terms.now;
    for (auto& segment : buffer_) {
        if (segment->xmit == 0) {
            segment->SendReason = SendReasonEnum::FIRST;
            segment->rto = terms.rto;
        } else if (terms.now >= segment->resendts) {
            segment->SendReason = SendReasonEnum::LOST;
            segment->LastRTO = segment->rto;
            segment->rto += NoDelayOption ? terms.rto / 2 : terms.rto;
            resent.lost = true;
        } else if (IsOvertaken(*segment, FastResend, terms.now)) {
            segment->SendReason = SendReasonEnum::FASTACK;
            resent.quick = true;
        } else if (looksEarly && IsOvertaken(*segment, 1, terms.now)) {
            segment->SendReason = SendReasonEnum::EARLYRETX;
            resent.quick = true;
        } else {
            continue;
        }
        if (segment->xmit > 0) segment->head.cmd = IRDT_CMD_REPUSH;
        segment->fastack = 0;
        ++segment->xmit;
        segment->resendts = terms.now + segment->rto;
        segment->sentTime = terms.now;
        segment->previousTS = segment->head.ts;
        segment->head.ts = static_cast<uint32_t>(terms.now);
        segment->head.wnd = terms.freeSlots;
        segment->head.una = terms.una;
        output(*segment);
    }
    return resent;
}

int64_t CSendHelper::NextFlushTime(const SendTerms& terms) const {
    if (!queue_.empty() && HasRoom(terms)) return terms.now;
    int64_t next = never;
    for (const auto& segment : buffer_) {
        if (IsOvertaken(*segment, FastResend, terms.now)) return terms.now;
        next = std::min(next, segment->resendts);
        if (EnableEarlyRetransmit && IsOvertaken(*segment, 1, terms.now))
            next = std::min(next, lastFlush_ + EarlyReTXInterval);
        if (next <= terms.now) return terms.now;
    }
    return next;
}

std::string CSendHelper::CurrentWaitAppSeqStr() const {
    int32_t first = CurrentWaitAppSeq();
    if (first == -1) return "NA";
    return first == maxAppSeq_ ? StringExt::f("{0:X4}", first)
                               : StringExt::f("({0:X4},{1:X4})", first, maxAppSeq_);
}

void CSendHelper::Remove(std::deque<std::unique_ptr<Segment>>::iterator place, const Removed& removed) {
    auto segment = std::move(*place);
    buffer_.erase(place);
    --bufferCount_;
    bufferSize_ -= segment->head.len;
    sentSize_ += segment->head.len;
    removed(*segment);
    pool_.PushSegment(std::move(segment));
}

void CSendHelper::RemoveBelow(uint32_t una, const Removed& removed) {
    while (!buffer_.empty() && IsBelow(buffer_.front()->head.sn, una)) Remove(buffer_.begin(), removed);
    ResetUNA();
}

void CSendHelper::RemoveAcked(uint32_t sn, const Removed& removed) {
    if (IsBelow(sn, una_) || !IsBelow(sn, next_)) return;
    for (auto place = buffer_.begin(); place != buffer_.end(); ++place) {
        if ((*place)->head.sn == sn) {
            Remove(place, removed);
            break;
        }
        ++(*place)->fastack;
    }
    ResetUNA();
}

}  // namespace Vellmoor
