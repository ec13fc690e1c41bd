// What went over a connection, counted on both of its threads, and what went over all of them.
#pragma once

#include <atomic>
#include <cstdint>
#include <string>

namespace Vellmoor {

class Traffic {
  public:
    static Traffic& OfAllConnections();
    // What is counted here is counted there, too.
    explicit Traffic(Traffic* whole = nullptr) : whole_(whole) {}

    void CountSent(size_t bytes);
    void CountReceived(size_t bytes);

    int64_t SendCount() const { return sent_.messages; }
    int64_t RecvCount() const { return received_.messages; }
    std::string SendSize() const { return sent_.Size(); }  // "1.5MB"
    std::string RecvSize() const { return received_.Size(); }

  private:
    struct Direction {
        std::atomic<int64_t> messages = 0, bytes = 0;

        void Count(size_t size);
        std::string Size() const;
    };
    Direction sent_, received_;
    Traffic* const whole_;
};

}  // namespace Vellmoor
