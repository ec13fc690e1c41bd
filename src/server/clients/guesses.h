// Lets whoever guesses at passwords wait. Each wrong one makes the next try from that address slower,
// whatever account it is for, and an address has one try at a time, however often it connects: so nobody is
// kept out of his own by the guesses of others.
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

    // Waits until nobody else from that address has a try, and has it until this ends.
    class Try {
      public:
        Try(Guesses& guesses, const std::string& address);
        ~Try();
        Try(const Try&) = delete;

      private:
        Guesses& guesses_;
        const std::string address_;
    };

    // Waits as long as that address has to.
    void Pause(const std::string& address);
    // For those who can't wait: whether it still has to.
    bool HasToWait(const std::string& address);
    void WasWrong(const std::string& address);
    // Nobody waits any more.
    void End();

    // After so many wrong ones. It stays below what a game waits for an answer: who knows his password gets
    // in.
    static Seconds PauseAfter(int wrong);

  private:
    using Clock = std::chrono::steady_clock;
    struct Address {
        int here = 0;  // the one who has a try, and all who wait for it
        bool isTried = false;
        int wrong = 0;
        Clock::time_point last;
    };

    void Forget(Clock::time_point now);

    std::mutex lock_;
    std::condition_variable moves_;
    bool hasEnded_ = false;
    std::map<std::string, Address> addresses_;
};

}  // namespace Vellmoor::server
