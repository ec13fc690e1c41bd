// Something that finishes elsewhere: a web request, a loaded scene, an answer of the player. Whoever does the
// work keeps one copy and finishes it; a routine waits for another copy:
//     co_await LoadScene("Travel");
// Main thread only; a worker brings its end home by RunOnMainThread().
#pragma once

#include <exception>
#include <memory>

namespace Vellmoor::engine {

class Completion {
  public:
    void Finish() const { state_->done = true; }
    // Whoever waits for it gets this error.
    void Fail(std::exception_ptr error) const { *state_ = {true, std::move(error)}; }

    bool IsDone() const { return state_->done; }
    std::exception_ptr Error() const { return state_->error; }

  private:
    struct State {
        bool done = false;
        std::exception_ptr error;
    };
    std::shared_ptr<State> state_ = std::make_shared<State>();
};

}  // namespace Vellmoor::engine
