// A test's own running engine: a loop with an application that does nothing, on a clock that only the test
// moves.
#pragma once

#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "engine/loop/application.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

class Play : public testing::Test {
  protected:
    // Before the members of the test itself end: hooks may still write into them.
    void TearDown() override {
        loop_.reset();
        listener_.reset();
        ClearProcessWide();
    }

    void Frame(float seconds = 0.02f) { loop_->RunFrame(seconds); }
    void Frames(int count, float seconds = 0.02f) {
        while (count-- > 0) Frame(seconds);
    }

    // What went wrong since the test began, one message each.
    std::vector<std::string> errors;

  private:
    std::unique_ptr<LogListener> listener_ = std::make_unique<LogListener>([this](const LogLine& line) {
        if (line.level >= LogLevel::Error) errors.push_back(line.message);
    });
    std::unique_ptr<Loop> loop_ = std::make_unique<Loop>(std::make_unique<Application>());
};

}  // namespace Vellmoor::engine
