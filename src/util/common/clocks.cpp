/*
 * Measures spans with the steady clock and reads the system's clock only to fix a moment in UTC.
 * SharedG's functions all rest on one process clock, made when the first of them is called;
 * ClockFromSameDTUTC adds a fixed head start to a stopwatch of its own.
 */
#include "util/common/clocks.h"

#include "base/format.h"

namespace Vellmoor {

namespace {

struct ProcessClock {
    DateTime birthDay = UtcNow();
    Stopwatch clock;

    ProcessClock() { clock.Start(); }
};

const ProcessClock& TheProcessClock() {
    // Built once, at the first call, even if several threads come together.
    static const ProcessClock clock;
    return clock;
}

int64_t Milliseconds(TimeSpan span) {
    return std::chrono::duration_cast<std::chrono::milliseconds>(span).count();
}

}  // namespace

void Stopwatch::Start() {
    // A second Start() must not move started_, or the time since the first would be lost.
    if (running_) return;
    running_ = true;
    started_ = Clock::now();
}

void Stopwatch::Stop() {
    // Stopping a watch that stands adds nothing; passed_ keeps the sum of the earlier runs.
    if (running_) passed_ += Clock::now() - started_;
    running_ = false;
}

TimeSpan Stopwatch::Elapsed() const {
    return std::chrono::duration_cast<TimeSpan>(running_ ? passed_ + (Clock::now() - started_) : passed_);
}

DateTime UtcNow() {
    auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
    return DateTime{DateTime::unixEpoch} + std::chrono::duration_cast<TimeSpan>(sinceEpoch);
}

const Stopwatch& SharedG::Clock() {
    return TheProcessClock().clock;
}

DateTime SharedG::BirthDay() {
    return TheProcessClock().birthDay;
}

int64_t SharedG::LClock() {
    return Milliseconds(Clock().Elapsed());
}

int64_t SharedG::IClockSeconds() {
    return LClock() / 1000;
}

std::string SharedG::Sub(int64_t msStart) {
    // msStart has to be an earlier value of LClock(), as both must count from the same start.
    return Format("{0:0.000}秒", {static_cast<double>(LClock() - msStart) / 1000.0});
}

// The system's clock is read only here, so later changes to it do not matter. A utcZero still to
// come would give a negative span, which becomes 0.
ClockFromSameDTUTC::ClockFromSameDTUTC(DateTime utcZero) : delta_(std::max(TimeSpan(), UtcNow() - utcZero)) {
    clock_.Start();
}

int64_t ClockFromSameDTUTC::LClock() const {
    return Milliseconds(clock_.Elapsed() + delta_);
}

}  // namespace Vellmoor
