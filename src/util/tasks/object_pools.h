// Keep objects for reuse where messages would otherwise make and drop thousands of them a second.
#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "util/tasks/circular_msg_queue.h"

namespace Vellmoor {

// One thread takes objects out, any thread may give them back. T has a ResetBeforeReturnToPool().
template <class T>
class PoolByCircleMsgQueue {
  public:
    // Keeps at most size - 1 free objects.
    explicit PoolByCircleMsgQueue(size_t size) : free_(size) {}

    std::unique_ptr<T> Alloc() {
        if (auto pooled = free_.DequeueFromOneThread()) return std::move(*pooled);
        ++allocated_;
        return std::make_unique<T>();
    }

    // False when the pool is full; the object, already reset, then stays with the caller.
    bool Return(std::unique_ptr<T>&& object) {
        object->ResetBeforeReturnToPool();
        return free_.Enqueue(std::move(object));
    }

    int64_t Allocated() const { return allocated_; }  // how often the pool was empty

  private:
    CircularMsgQueue<std::unique_ptr<T>> free_;
    std::atomic<int64_t> allocated_ = 0;
};

// For one thread.
template <class T>
class SimpleObjectPool {
  public:
    SimpleObjectPool(size_t maxCount, std::function<std::unique_ptr<T>()> factory,
                     std::function<void(T&)> resetAction)
        : maxCount_(maxCount), factory_(std::move(factory)), resetAction_(std::move(resetAction)) {}

    std::unique_ptr<T> Spawn() {
        if (free_.empty()) return factory_();
        auto object = std::move(free_.back());
        free_.pop_back();
        return object;
    }

    // Beyond maxCount free objects it is dropped.
    void Despawn(std::unique_ptr<T> object) {
        resetAction_(*object);
        if (free_.size() < maxCount_) free_.push_back(std::move(object));
    }

  private:
    size_t maxCount_;
    std::function<std::unique_ptr<T>()> factory_;
    std::function<void(T&)> resetAction_;
    std::vector<std::unique_ptr<T>> free_;
};

}  // namespace Vellmoor
