// Lets a thread sleep until another one wakes it. A signal that comes early is kept for the next who waits,
// and each signal ends one wait.
#pragma once

#include <chrono>
#include <condition_variable>
#include <mutex>

namespace Vellmoor {

class AutoResetEvent {
  public:
    void Set() {
        // Woken under the lock: whoever wakes may destroy this event at once.
        std::lock_guard guard(lock_);
        isSet_ = true;
        changed_.notify_one();
    }

    // False when no signal came in that time.
    bool Wait(std::chrono::milliseconds atMost) {
        std::unique_lock guard(lock_);
        changed_.wait_for(guard, atMost, [this] { return isSet_; });
        return std::exchange(isSet_, false);
    }

  private:
    std::mutex lock_;
    std::condition_variable changed_;
    bool isSet_ = false;
};

}  // namespace Vellmoor
