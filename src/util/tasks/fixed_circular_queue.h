// Remembers the newest values only: recent round-trip times, the cost of the last frames.
#pragma once

#include <deque>

#include "base/errors.h"

namespace Vellmoor {

template <class T>
class FixedCircularQueue {
  public:
    explicit FixedCircularQueue(size_t size) : size_(size) {}

    void Enqueue(T item) {
        items_.push_back(std::move(item));
        if (items_.size() > size_) items_.pop_front();
    }
    T Dequeue() {
        if (items_.empty()) throw IndexError("nothing to take from an empty queue");
        T oldest = std::move(items_.front());
        items_.pop_front();
        return oldest;
    }

    size_t Count() const { return items_.size(); }
    // From the oldest on; one that isn't there is an error.
    const T& operator[](size_t index) const { return items_.at(index); }
    auto begin() const { return items_.begin(); }
    auto end() const { return items_.end(); }

  private:
    std::deque<T> items_;
    size_t size_;
};

}  // namespace Vellmoor
