/*
 * Sorts arriving segments by number and joins them into messages. Add puts a segment into buffer_,
 * where gaps may remain; MoveInOrder shifts what follows without a gap to queue_; Recv takes whole
 * messages from there and calls MoveInOrder again for the room it made.
 */
#include "rdt/engine/input_helper.h"

#include <algorithm>

#include "rdt/engine/data_invalid_exception.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

bool CInputHelper::Add(const SegmentHead& head, std::string_view payload) {
    // The signed difference keeps the order right when the numbers wrap around. Anything below
    // next_ has already been moved to the queue.
    if (static_cast<int32_t>(head.sn - next_) < 0 || !IsWithinWindow(head.sn)) return false;
    BufferedMax = std::max(BufferedMax.load(), head.sn);

    auto isBelow = [](const auto& segment, uint32_t sn) {
        return static_cast<int32_t>(segment->head.sn - sn) < 0;
    };
    auto place = std::lower_bound(buffer_.begin(), buffer_.end(), head.sn, isBelow);
    // The number is already waiting behind a gap, so this is a duplicate.
    if (place != buffer_.end() && (*place)->head.sn == head.sn) return false;
    auto segment = pool_.PopSegment(payload);
    segment->head = head;
    buffer_.insert(place, std::move(segment));
    MoveInOrder();
    return true;
}

void CInputHelper::MoveInOrder() {
    // A full queue stops the move even without a gap; the segments stay in buffer_ until Recv
    // makes room.
    while (!buffer_.empty() && buffer_.front()->head.sn == next_ && queue_.size() < RcvWinUpLimit) {
        const auto& head = buffer_.front()->head;
        bool begins = partsLeft_ == 0;
        // The parts of a message count down to 0: three parts carry 2, 1 and 0. Any other step
        // means that they don't belong together.
        if (!begins && head.frg != partsLeft_ - 1)
            throw DataInvalidException(StringExt::f("分片顺序错误 {0}>{1}", partsLeft_, head.frg));
        if (begins) parts_ = head.frg + 1;
        partsLeft_ = head.frg;
        if (head.frg == 0) {
            // A guess at the next message's number, which the log shows with a question mark until
            // its first part is there.
            appSeq_ = head.appSeq + 1;
            parts_ = -1;
        }
        queue_.push_back(std::move(buffer_.front()));
        buffer_.pop_front();
        ++next_;
    }
    queueCount_ = static_cast<int32_t>(queue_.size());
    bufferCount_ = static_cast<int32_t>(buffer_.size());
}

int32_t CInputHelper::PeekSize() const {
    if (queue_.empty()) return -1;
    // Recv removes whole messages only, so the front is always a first part, and its frg tells how
    // many follow.
    size_t count = queue_.front()->head.frg + size_t{1};
    if (queue_.size() < count) return -1;
    int32_t size = 0;
    for (size_t i = 0; i < count; ++i) size += queue_[i]->head.len;
    return size;
}

std::optional<CInputHelper::Message> CInputHelper::Recv() {
    int32_t size = PeekSize();
    if (size < 0) return std::nullopt;
    bool wasFull = queue_.size() >= RcvWinUpLimit;
    Message message;
    message.bytes.reserve(static_cast<size_t>(size));
    for (int left = queue_.front()->head.frg; left >= 0; --left) {
        message.bytes += queue_.front()->data;
        pool_.PushSegment(std::move(queue_.front()));
        queue_.pop_front();
    }
    // May fill the queue again from buffer_, so whether room was made is decided only afterwards.
    MoveInOrder();
    message.madeRoom = wasFull && queue_.size() < RcvWinUpLimit;
    return message;
}

uint32_t CInputHelper::ReceiveQueueFreeSlots() const {
    auto count = static_cast<uint32_t>(queueCount_);
    // The limit can be set below what the queue holds; the subtraction would then wrap to a huge
    // number.
    return count < RcvWinUpLimit ? RcvWinUpLimit - count : 0;
}

std::string CInputHelper::CurrentRcvAppSeqStr() const {
    if (parts_ == -1) return StringExt::f("{0:X4}?", appSeq_);
    return StringExt::f("{0:X4},{1}/{2}", appSeq_, parts_ - partsLeft_, parts_);
}

}  // namespace Vellmoor
