// Tell in the log how long a piece of work took, indented by how deep it lies in other timed work of its
// thread:
//     auto timer = ExeTimer::GetFullIndent("读取存档", [](const std::string& line) { logger->Info(line); });
#pragma once

#include <atomic>
#include <functional>
#include <string>

#include "util/common/clocks.h"

namespace Vellmoor {

// Reports its end when it is disposed of or destroyed, whichever comes first.
class ExeTimer {
  public:
    using DisplayAction = std::function<void(const std::string& line)>;

    static constexpr int IndentSpace = 4;
    // While this is set, new timers do nothing.
    static std::atomic<bool> Disabled;

    static ExeTimer GetOne(std::string desc, DisplayAction displayAction, bool showBegin, bool indent);
    static ExeTimer GetSilent(std::string desc) { return GetOne(std::move(desc), nullptr, false, false); }
    static ExeTimer GetFullIndent(std::string desc, DisplayAction displayAction) {
        return GetOne(std::move(desc), std::move(displayAction), true, true);
    }
    static ExeTimer GetEndIndent(std::string desc, DisplayAction displayAction) {
        return GetOne(std::move(desc), std::move(displayAction), false, true);
    }
    ~ExeTimer();

    void Dispose();
    int64_t DisposeEx();  // and gives the elapsed time in steps of 100 nanoseconds
    std::string ResultStr() const;

  private:
    ExeTimer() : disposed_(true) {}
    ExeTimer(std::string desc, DisplayAction displayAction, bool showBegin, bool indent);

    std::string desc_;
    DisplayAction displayAction_;
    bool indent_ = false;
    std::string indentation_;
    std::optional<Stopwatch> stopwatch_;  // none in a timer that does nothing
    std::atomic<bool> disposed_ = false;
};

// A bare timer that runs from the start.
class ExeTimerS {
  public:
    static ExeTimerS Get() { return ExeTimerS(); }
    TimeSpan Elapsed() const { return stopwatch_.Elapsed(); }
    void Dispose() { stopwatch_.Stop(); }

  private:
    ExeTimerS() { stopwatch_.Start(); }

    Stopwatch stopwatch_;
};

// Adds the time of a scope to a stopwatch that the caller keeps.
class [[nodiscard]] ExeTimerSum {
  public:
    static std::atomic<bool> Disabled;

    static ExeTimerSum Create(Stopwatch& stopwatch) { return ExeTimerSum(Disabled ? nullptr : &stopwatch); }
    ~ExeTimerSum() {
        if (stopwatch_ != nullptr) stopwatch_->Stop();
    }
    ExeTimerSum(const ExeTimerSum&) = delete;

  private:
    explicit ExeTimerSum(Stopwatch* stopwatch) : stopwatch_(stopwatch) {
        if (stopwatch_ != nullptr) stopwatch_->Start();
    }

    Stopwatch* stopwatch_;
};

}  // namespace Vellmoor
