// A queue with two sides: threads add to the one while a single consumer empties the other without a lock,
// and Switch() exchanges them. The consumer can sleep on EnqueueEvent() until work arrives.
#pragma once

#include <atomic>
#include <deque>
#include <mutex>
#include <vector>

#include "base/errors.h"
#include "util/tasks/auto_reset_event.h"

namespace Vellmoor {

template <class T>
class SwitchQueue {
  public:
    // False once the queue is closed.
    bool Enqueue(T item) {
        std::lock_guard guard(lock_);
        if (closed_) return false;
        produced_.push_back(std::move(item));
        ++count_;
        enqueueEvent_.Set();
        return true;
    }

    // All of them next to each other, with one wake-up.
    bool EnqueueList(std::vector<T> items) {
        std::lock_guard guard(lock_);
        if (closed_) return false;
        std::move(items.begin(), items.end(), std::back_inserter(produced_));
        count_ += static_cast<int>(items.size());
        enqueueEvent_.Set();
        return true;
    }

    // For the consumer thread alone: what was enqueued becomes visible to Empty() and Dequeue().
    void Switch() {
        std::lock_guard guard(lock_);
        std::swap(produced_, consumed_);
    }
    bool Empty() const { return consumed_.empty(); }
    T Dequeue() {
        if (consumed_.empty()) throw IndexError("nothing to take from an empty queue");
        T item = std::move(consumed_.front());
        consumed_.pop_front();
        --count_;
        return item;
    }

    int Count() const { return count_; }  // over both sides
    AutoResetEvent& EnqueueEvent() { return enqueueEvent_; }

    // Ends the queue for those who add, and wakes the consumer; it can still take what is there.
    void Dispose() {
        std::lock_guard guard(lock_);
        closed_ = true;
        enqueueEvent_.Set();
    }
    bool Closed() const { return closed_; }

  private:
    std::mutex lock_;
    std::deque<T> produced_;  // under the lock
    std::deque<T> consumed_;  // the consumer's own
    std::atomic<int> count_ = 0;
    std::atomic<bool> closed_ = false;
    AutoResetEvent enqueueEvent_;
};

}  // namespace Vellmoor
