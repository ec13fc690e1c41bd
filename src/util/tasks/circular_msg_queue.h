// Hands messages from any number of threads to one consumer thread without a lock. The room is fixed: a full
// queue refuses, and counters tell how often, so that a queue that is too small can be noticed.
#pragma once

#include <atomic>
#include <cstdint>
#include <optional>
#include <thread>
#include <vector>

#include "base/errors.h"
#include "util/tasks/interlocked_flag.h"

namespace Vellmoor {

template <class T>
class CircularMsgQueue {
  public:
    // One slot always stays empty: the queue holds at most slotCount - 1 messages.
    explicit CircularMsgQueue(size_t slotCount) : slots_(slotCount) {
        if (slotCount == 0) throw IndexError("a queue needs at least one slot");
    }

    // False when the queue is full or closed; the message then stays with the caller.
    bool Enqueue(T&& message) {
        if (closed_.Value()) return Refuse();
        ++totalCount_;
        uint64_t position = writePosition_;
        for (;;) {
            auto count = static_cast<int64_t>(position - readPosition_.load(std::memory_order_acquire));
            if (count >= Capacity()) return Refuse();
            if (writePosition_.compare_exchange_weak(position, position + 1)) {
                Fill(slots_[position % slots_.size()], std::move(message));
                NoteCount(count + 1);
                return true;
            }
            ++squeezeCount_;
        }
    }
    bool Enqueue(const T& message) { return Enqueue(T(message)); }

    // Only the consumer thread may call this. What was queued before Close() can still be taken.
    std::optional<T> DequeueFromOneThread() {
        if (DequeueThreadId != std::thread::id() && DequeueThreadId != std::this_thread::get_id()) {
            throw Error("DequeueFromOneThread没有从指定的线程去执行");
        }
        uint64_t position = readPosition_.load(std::memory_order_relaxed);
        Slot& slot = slots_[position % slots_.size()];
        if (SuspendDequeue || !slot.isFilled.load(std::memory_order_acquire)) return std::nullopt;

        auto message = std::exchange(slot.message, std::nullopt);
        slot.isFilled.store(false, std::memory_order_relaxed);
        readPosition_.store(position + 1, std::memory_order_release);
        return message;
    }

    void Close() { closed_.TrySetFlag(); }
    bool Closed() const { return closed_.Value(); }

    int64_t Count() const {
        uint64_t read = readPosition_;  // first, because the write position never falls behind it
        return static_cast<int64_t>(writePosition_ - read);
    }
    bool Empty() const { return Count() == 0; }
    bool Dirty() const { return Count() > 0; }

    int64_t MaxCount() const { return maxCount_; }            // the most that ever waited at once
    int64_t TotalCount() const { return totalCount_; }        // attempts while open
    int64_t RejectedCount() const { return rejectedCount_; }  // refused because full or closed
    int64_t SqueezeCount() const { return squeezeCount_; }    // tries lost to another producer

    // While set, the consumer gets nothing.
    std::atomic<bool> SuspendDequeue = false;
    // When set, taking a message on any other thread is an error.
    std::thread::id DequeueThreadId;

  private:
    // A producer claims the slot first and fills it afterwards; the mark keeps the consumer away in between.
    struct Slot {
        std::optional<T> message;
        std::atomic<bool> isFilled = false;
    };

    int64_t Capacity() const { return static_cast<int64_t>(slots_.size()) - 1; }

    bool Refuse() {
        ++rejectedCount_;
        return false;
    }

    static void Fill(Slot& slot, T&& message) {
        static_assert(std::is_nothrow_move_constructible_v<T>, "a claimed slot must get its message");
        slot.message.emplace(std::move(message));
        slot.isFilled.store(true, std::memory_order_release);
    }

    void NoteCount(int64_t count) {
        int64_t highest = maxCount_;
        while (count > highest && !maxCount_.compare_exchange_weak(highest, count)) {
        }
    }

    std::vector<Slot> slots_;
    // Positions only grow; a position that wrapped around could not be told from the one a round earlier.
    std::atomic<uint64_t> writePosition_ = 0;
    std::atomic<uint64_t> readPosition_ = 0;
    std::atomic<int64_t> maxCount_ = 0, totalCount_ = 0, rejectedCount_ = 0, squeezeCount_ = 0;
    InterlockedFlag closed_;
};

}  // namespace Vellmoor
