// The one clock of the engine. In the game it follows the machine; in tests and in the driver only the caller
// moves it, and everything that asks for the time or the date sees the same movement.
#pragma once

#include <atomic>
#include <cstdint>

#include "base/date_time.h"

namespace Vellmoor::engine {

class Clock {
  public:
    static constexpr float fixedStep = 0.02f;
    // Sums of frame times are never exact: what lacks less than this many seconds is due.
    static constexpr double grain = 0.0001;

    float FrameTime() const { return frameTime_; }  // seconds since the last frame, with the time scale
    float RealFrameTime() const { return realFrameTime_; }  // the same without it
    double Seconds() const { return seconds_; }             // game time since the start
    double RealSeconds() const { return realSeconds_; }
    int64_t FrameNumber() const { return frameNumber_; }

    float TimeScale() const { return timeScale_; }
    void SetTimeScale(float scale) { timeScale_ = scale < 0 ? 0 : scale; }
    int TargetFrameRate() const { return targetFrameRate_; }
    void SetTargetFrameRate(int framesPerSecond) { targetFrameRate_ = framesPerSecond; }

    // A count of 100 nanosecond steps that never goes back and runs on while the machine sleeps.
    int64_t Ticks() const;
    DateTime UtcNow() const;
    DateTime Now() const;  // in the player's time zone

    // Lets a frame of so many real seconds begin.
    void BeginFrame(float realSeconds);

    // From now on only MoveBy() and BeginFrame() move the ticks and the date.
    void TakeByHand(DateTime utcNow);
    bool IsByHand() const { return byHand_; }
    void MoveBy(double seconds);

  private:
    float frameTime_ = 0, realFrameTime_ = 0, timeScale_ = 1;
    double seconds_ = 0, realSeconds_ = 0;
    int64_t frameNumber_ = 0;
    int targetFrameRate_ = 30;
    // Other threads ask for the time and the date, too: whatever they log carries it.
    std::atomic<bool> byHand_ = false;
    std::atomic<int64_t> handTicks_ = 0;
    std::atomic<DateTime> handDate_;
};

Clock& TheClock();

// A moment as the clocks in the player's time zone show it.
DateTime LocalTime(DateTime utc);

}  // namespace Vellmoor::engine
