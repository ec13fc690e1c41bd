// Clocks that measure how long things take, apart from the game's own time and from changes of the system's
// clock.
#pragma once

#include <chrono>
#include <cstdint>
#include <string>

#include "base/date_time.h"

namespace Vellmoor {

// Adds up the time between each Start() and Stop().
class Stopwatch {
  public:
    void Start();
    void Stop();
    TimeSpan Elapsed() const;  // the running part included

  private:
    using Clock = std::chrono::steady_clock;

    Clock::duration passed_{};
    Clock::time_point started_;
    bool running_ = false;
};

DateTime UtcNow();

// The process's own clock, started at its first use.
namespace SharedG {

const Stopwatch& Clock();
DateTime BirthDay();               // when it was started, in UTC
int64_t LClock();                  // its milliseconds
int64_t IClockSeconds();           // its whole seconds
std::string Sub(int64_t msStart);  // the time since then: "1.500秒"

}  // namespace SharedG

// The milliseconds since a moment that both sides of a connection know; 0 at first when it is still to come.
class ClockFromSameDTUTC {
  public:
    explicit ClockFromSameDTUTC(DateTime utcZero);
    int64_t LClock() const;

  private:
    TimeSpan delta_;
    Stopwatch clock_;
};

}  // namespace Vellmoor
