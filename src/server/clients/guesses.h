// Lets whoever guesses at passwords wait. Each wrong one makes the next try from that address slower,
// whatever account it is for: so nobody is kept out of his own by the guesses of others.
#pragma once

#include <chrono>
#include <condition_variable>
#include <map>
#include <mutex>
#include <string>

namespace Vellmoor::server {

class Guesses {
  public:
    using Seconds = std::chrono::duration<double>;

    // Waits as long as that address has to.
    void Pause(const std::string& address);
    void WasWrong(const std::string& address);
    // Nobody waits any more.
    void End();

    // After so many wrong ones. It stays below what a game waits for an answer: who knows his password gets
    // in.
    static Seconds PauseAfter(int wrong);

  private:
    using Clock = std::chrono::steady_clock;
    struct Address {
        int wrong = 0;
        Clock::time_point last;
    };

    void Forget(Clock::time_point now);

    std::mutex lock_;
    std::condition_variable ended_;
    bool hasEnded_ = false;
    std::map<std::string, Address> addresses_;
};

}  // namespace Vellmoor::server
