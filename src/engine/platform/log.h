// The engine's own log: every line with its level and, for errors, where it came from. Listeners (the game's
// console, its log files, the driver) hear each line as it is written, on the thread that writes it. Errors,
// and lines that nobody hears, also go to the error stream.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/enum_names.h"

namespace Vellmoor::engine {

// An Exception is an error that nobody expected: it was caught at an edge, such as a hook or a routine.
NAMED_ENUM(LogLevel, Info, Warning, Error, Exception);

struct LogLine {
    LogLevel level;
    std::string message;
    std::string trace;
};

void Log(std::string_view message);
void LogWarning(std::string_view message);
void LogError(std::string_view message, std::string_view trace = {});
// Logs the exception that is being handled; for a catch block at an edge.
void LogCurrentError(std::string_view where);

// An edge: what fails in the call is logged, and the caller goes on. False when it failed.
template <class Call>
bool Guarded(std::string_view where, Call&& call) {
    try {
        call();
        return true;
    } catch (...) {
        LogCurrentError(where);
        return false;
    }
}

// Hears lines from several threads at once. What it logs itself is remembered, but heard by nobody.
class LogListener {
  public:
    using Hear = std::function<void(const LogLine&)>;
    // One that takes errors keeps them out of the error stream: a test causes some, and looks at them itself.
    explicit LogListener(Hear hear, bool takesErrors = false);
    ~LogListener();  // returns when no other thread is in its call any more
    LogListener(const LogListener&) = delete;

  private:
    struct Ear;
    friend class LineLog;
    std::shared_ptr<Ear> ear_;
};

// The newest lines, at most `count`, oldest first. The log remembers the last 1,000.
std::vector<LogLine> LastLogLines(size_t count);

// For whoever looks again and again: the lines, of those remembered, that came after the first `seen` of all.
// Counts them in.
std::vector<LogLine> LogLinesSince(int64_t& seen);

}  // namespace Vellmoor::engine
