// The errors that a test causes. It asks for them, and they stay out of its output; those that it never asked
// for are written when it ends.
#pragma once

#include <cstdio>
#include <mutex>

#include "engine/platform/log.h"

namespace Vellmoor::engine {

class LoggedErrors {
  public:
    ~LoggedErrors() {
        for (const auto& error : Take()) std::fprintf(stderr, "Error: %s\n", error.c_str());
    }

    // Since the last time.
    std::vector<std::string> Take() {
        std::lock_guard guard(lock_);
        return std::exchange(errors_, {});
    }

  private:
    void Hear(const LogLine& line) {
        if (line.level < LogLevel::Error) return;
        std::lock_guard guard(lock_);
        errors_.push_back(line.message);
    }

    std::mutex lock_;
    std::vector<std::string> errors_;
    LogListener listener_{[this](const LogLine& line) { Hear(line); }, true};
};

}  // namespace Vellmoor::engine
