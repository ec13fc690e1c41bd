// Something that finishes elsewhere: a web request, a loaded scene, an answer of the player. Whoever does the
// work keeps one copy and finishes it; a routine waits for another copy:
//     co_await LoadScene("Travel");
// What also brings something home is a CompletionOf it:
//     std::string answer = co_await call.Answer();
// Main thread only; a worker brings its end home by RunOnMainThread().
#pragma once

#include <exception>
#include <memory>
#include <optional>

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

template <class Value>
class CompletionOf {
  public:
    void Finish(Value result) const {
        *result_ = std::move(result);
        end_.Finish();
    }
    void Fail(std::exception_ptr error) const { end_.Fail(std::move(error)); }

    bool IsDone() const { return end_.IsDone(); }
    std::exception_ptr Error() const { return end_.Error(); }
    // Of one that is done; where it failed, its error comes out.
    const Value& Result() const {
        if (Error()) std::rethrow_exception(Error());
        return result_->value();
    }
    const Completion& End() const { return end_; }

  private:
    Completion end_;
    std::shared_ptr<std::optional<Value>> result_ = std::make_shared<std::optional<Value>>();
};

}  // namespace Vellmoor::engine
