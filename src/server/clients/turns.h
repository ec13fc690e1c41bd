// A line of its own for each kind of expensive work: only so much of it is done at a time, and whoever came
// first has the first turn. So nobody waits behind work that isn't like his.
#pragma once

#include <condition_variable>
#include <cstddef>
#include <mutex>

namespace Vellmoor::server {

class Turns {
  public:
    explicit Turns(size_t room) : room_(room), free_(room) {}

  private:
    friend class Turn;

    const size_t room_;
    std::mutex lock_;
    std::condition_variable moves_;
    size_t free_;
    uint64_t arrived_ = 0, served_ = 0;
};

// Waits for a turn and has it until this ends. It takes up one place, or as many as it says.
class Turn {
  public:
    explicit Turn(Turns& turns, size_t places = 1) : turns_(turns), places_(std::min(places, turns.room_)) {
        std::unique_lock guard(turns_.lock_);
        uint64_t number = turns_.arrived_++;
        turns_.moves_.wait(guard, [&] { return turns_.served_ == number && turns_.free_ >= places_; });
        turns_.free_ -= places_;
        ++turns_.served_;
        turns_.moves_.notify_all();
    }
    ~Turn() {
        std::lock_guard guard(turns_.lock_);
        turns_.free_ += places_;
        turns_.moves_.notify_all();
    }
    Turn(const Turn&) = delete;

  private:
    Turns& turns_;
    const size_t places_;
};

}  // namespace Vellmoor::server
