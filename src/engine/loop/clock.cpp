/*
 * Keeps game time, real time and the date, which BeginFrame() moves on once a frame. Ticks and
 * dates come from the system until TakeByHand(), and afterwards from two counters that MoveBy()
 * advances. The time scale touches game time alone.
 */
#include "engine/loop/clock.h"

#include <time.h>

#include "base/process_wide.h"

namespace Vellmoor::engine {

namespace {

int64_t TicksOf(clockid_t clock) {
    timespec time{};
    clock_gettime(clock, &time);
    return time.tv_sec * DateTime::ticksPerSecond + time.tv_nsec / 100;
}

int64_t TicksIn(double seconds) {
    return std::llround(seconds * DateTime::ticksPerSecond);
}

}  // namespace

Clock& TheClock() {
    return ProcessWide<Clock>();
}

int64_t Clock::Ticks() const {
    return byHand_ ? handTicks_.load() : TicksOf(CLOCK_BOOTTIME);
}

DateTime Clock::UtcNow() const {
    return byHand_ ? handDate_.load() : DateTime{DateTime::unixEpoch + TicksOf(CLOCK_REALTIME)};
}

DateTime Clock::Now() const {
    return LocalTime(UtcNow());
}

DateTime LocalTime(DateTime utc) {
    // Rounds down, since a plain cast goes towards zero: half a second before 1970 is -0.5 and
    // must become -1, not 0.
    auto seconds = static_cast<time_t>(std::floor(utc.UnixSeconds()));
    tm local{};
    localtime_r(&seconds, &local);
    return {utc.ticks + local.tm_gmtoff * DateTime::ticksPerSecond};
}

void Clock::BeginFrame(float realSeconds) {
    realFrameTime_ = std::max(realSeconds, 0.0f);
    frameTime_ = realFrameTime_ * timeScale_;
    realSeconds_ += realFrameTime_;
    seconds_ += frameTime_;
    ++frameNumber_;
    if (byHand_) MoveBy(realFrameTime_);
}

void Clock::TakeByHand(DateTime utcNow) {
    // Read while the old source still counts, so the ticks go on without a jump. The flag comes
    // last: a thread that sees it set finds both counters filled.
    handTicks_ = Ticks();
    handDate_ = utcNow;
    byHand_ = true;
}

void Clock::MoveBy(double seconds) {
    handTicks_ += TicksIn(seconds);
    handDate_ = handDate_.load() + TimeSpan(TicksIn(seconds));
}

}  // namespace Vellmoor::engine
