// Something that finishes elsewhere: a web request, a loaded scene, an answer of the player. Whoever does the
// work keeps one copy and finishes it; a routine waits for another copy:
//     co_await LoadScene("Travel");
// What also brings something home is a CompletionOf it:
//     std::string answer = co_await call.Answer();
// Whoever takes a callback takes one of these as well:
//     CompletionOf<int> saved;
//     SaveGame(2, saved);
//     if (co_await saved != 0) co_return;
// Main thread only; a worker brings its end home by RunOnMainThread().
#pragma once

#include <concepts>
#include <exception>
#include <memory>
#include <optional>

namespace Vellmoor::engine {

class Completion {
  public:
    void Finish() const { state_->done = true; }
    void operator()(const auto&...) const { Finish(); }  // whatever the callback is told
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
    // Of several arguments it makes one value.
    template <class... Arguments>
    requires std::constructible_from<Value, Arguments...>
    void operator()(Arguments&&... arguments) const { Finish(Value(std::forward<Arguments>(arguments)...)); }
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
