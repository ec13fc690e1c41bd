// The engine's own log: every line with its level and, for errors, where it came from. Listeners (the game's
// console, its log files, the driver) hear each line as it is written, on the thread that writes it.
#pragma once

#include <deque>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "base/enum_names.h"

namespace Vellmoor::engine {

NAMED_ENUM(LogLevel, Info, Warning, Error);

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

class LogListener {
 public:
    using Hear = std::function<void(const LogLine&)>;
    explicit LogListener(Hear hear);
    ~LogListener();
    LogListener(const LogListener&) = delete;

 private:
    int id_;
};

// The newest lines, at most `count`, oldest first. The log remembers the last 1,000.
std::vector<LogLine> LastLogLines(size_t count);

}  // namespace Vellmoor::engine
