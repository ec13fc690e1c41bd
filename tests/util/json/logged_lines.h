// Hears what is logged while a test runs.
#pragma once

#include <string>
#include <vector>

#include "engine/platform/log.h"

namespace Vellmoor {

class LoggedLines {
  public:
    // What was logged since the last call.
    std::vector<std::string> Take() { return std::exchange(lines_, {}); }

  private:
    std::vector<std::string> lines_;
    engine::LogListener listener_{[this](const engine::LogLine& line) { lines_.push_back(line.message); }};
};

}  // namespace Vellmoor
