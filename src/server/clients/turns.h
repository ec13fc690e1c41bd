// Unpacking and hashing take much memory and a whole processor, so only some requests have their turn at a
// time. The others wait in their lines.
#pragma once

#include <condition_variable>
#include <cstddef>
#include <mutex>

namespace Vellmoor::server {

class Turns {
  public:
    explicit Turns(size_t count) : free_(count) {}

  private:
    friend class Turn;

    std::mutex lock_;
    std::condition_variable freed_;
    size_t free_;
};

// Waits for a turn and has it until this ends.
class Turn {
  public:
    explicit Turn(Turns& turns) : turns_(turns) {
        std::unique_lock guard(turns_.lock_);
        turns_.freed_.wait(guard, [this] { return turns_.free_ > 0; });
        --turns_.free_;
    }
    ~Turn() {
        std::lock_guard guard(turns_.lock_);
        ++turns_.free_;
        turns_.freed_.notify_one();
    }
    Turn(const Turn&) = delete;

  private:
    Turns& turns_;
};

}  // namespace Vellmoor::server
