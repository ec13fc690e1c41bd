// Work that goes on over many frames, written as one function:
//     Routine Greet(Label& label) {
//         co_await Seconds(0.5f);
//         label.SetText("江湖");
//         co_await Until([&] { return label.WasSeen(); });
//     }
// The first step runs inside the call that starts it. An error ends that routine alone and is logged.
// A routine's arguments are copied into it; what it uses by reference must outlive it, as its owner does. The
// captures of a lambda are no arguments: they end with the lambda, so give such a routine what it needs as
// arguments.
// One that brings a value home names its type, and whoever awaits it gets it:
//     RoutineOf<int> Choose(Window& window) { ... co_return 1; }
//     int choice = co_await Choose(window);
#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>

#include "engine/loop/completion.h"
#include "engine/scene/object.h"

namespace Vellmoor::engine {

class Component;
class RoutineList;
class RoutinePromise;
class RoutineState;

// Runs nothing until it is started, or awaited by another routine. Awaiting it is like a function call: it
// belongs to the one that waits, ends with it, and its error comes out of the co_await.
class [[nodiscard]] Routine {
  public:
    struct promise_type;

    Routine(Routine&& other) noexcept = default;
    Routine& operator=(Routine&& other) noexcept = default;

  private:
    friend RoutineState;
    friend RoutinePromise;
    explicit Routine(std::shared_ptr<RoutineState> state) : state_(std::move(state)) {}
    std::shared_ptr<RoutineState> state_;
};

// Only awaited, never started by itself: somebody has to take the value.
template <class Value>
class [[nodiscard]] RoutineOf {
  public:
    struct promise_type;

  private:
    friend RoutinePromise;
    RoutineOf(Routine routine, std::shared_ptr<std::optional<Value>> value)
        : routine_(std::move(routine)), value_(std::move(value)) {}

    Routine routine_;
    std::shared_ptr<std::optional<Value>> value_;  // outlives the routine's own frame
};

// A started routine. Awaiting it only waits for its end: it goes its own way, and Error() tells how it ended.
class RoutineHandle {
  public:
    RoutineHandle() = default;

    void Stop() const;  // also from inside the routine itself: it ends at its next wait
    bool IsRunning() const;
    // The error that ended it, if one did.
    std::exception_ptr Error() const;

  private:
    friend RoutineState;
    explicit RoutineHandle(std::shared_ptr<RoutineState> state) : state_(std::move(state)) {}
    std::shared_ptr<RoutineState> state_;
};

// What a routine can wait for with co_await; also a Routine, a Completion, and whatever has IsRunning().
struct NextFrame {};
struct EndOfFrame {};
struct FixedStep {};
struct Seconds {
    explicit Seconds(float seconds) : seconds(seconds) {}
    float seconds;  // of game time, which runs with the time scale
};
struct RealSeconds {
    explicit RealSeconds(float seconds) : seconds(seconds) {}
    float seconds;
};
struct Until {
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
    std::function<bool()> condition;  // looked at once a frame
};

// Starts a routine that belongs to no component and ends with the process or by its handle.
RoutineHandle StartRoutine(Routine routine);
// Starts a routine that ends with its owner, and where asked, as soon as the owner is hidden: where it
// already is, the routine takes no step.
RoutineHandle StartRoutine(Component& owner, Routine routine, bool endsWhenHidden = false);
// For an owner that is no component and keeps a list of its routines: they end with the list.
RoutineHandle StartRoutine(const Object& owner, RoutineList& routines, Routine routine);

// What co_await does with each of them.
class RoutinePromise {
  public:
    struct Pause {
        RoutineState& routine;
        bool over = false;  // there is nothing left to wait for

        bool await_ready() const noexcept;
        void await_suspend(std::coroutine_handle<>) const noexcept {}
        void await_resume() const;
    };
    template <class Value>
    struct PauseFor : Pause {
        CompletionOf<Value> work;

        Value await_resume() const {
            Pause::await_resume();
            return work.Result();
        }
    };
    struct Call {
        RoutineState& caller;
        Routine called;

        bool await_ready() const noexcept { return false; }
        bool await_suspend(std::coroutine_handle<>) const;
        void await_resume() const;
    };
    template <class Value>
    struct CallFor : Call {
        std::shared_ptr<std::optional<Value>> value;

        Value await_resume() const {
            Call::await_resume();
            return std::move(value->value());
        }
    };

    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void unhandled_exception() noexcept;

    Pause await_transform(NextFrame);
    Pause await_transform(EndOfFrame);
    Pause await_transform(FixedStep);
    Pause await_transform(Seconds wait);
    Pause await_transform(RealSeconds wait);
    Pause await_transform(Until wait);
    Pause await_transform(Completion work);
    template <class Value>
    PauseFor<Value> await_transform(CompletionOf<Value> work) {
        return {await_transform(work.End()), std::move(work)};
    }
    Call await_transform(Routine called) { return {*state_, std::move(called)}; }
    template <class Value>
    CallFor<Value> await_transform(RoutineOf<Value> called) {
        return {{*state_, std::move(called.routine_)}, std::move(called.value_)};
    }
    template <class Work>
    requires requires(const Work& work) {
        { work.IsRunning() } -> std::same_as<bool>;
    }
    Pause await_transform(Work work) {
        if (!work.IsRunning()) return {*state_, true};
        return await_transform(Until([work] { return !work.IsRunning(); }));
    }

  protected:
    Routine Make(std::coroutine_handle<> frame);
    template <class Value>
    static RoutineOf<Value> Make(Routine routine, std::shared_ptr<std::optional<Value>> value) {
        return {std::move(routine), std::move(value)};
    }

  private:
    RoutineState* state_ = nullptr;
};

struct Routine::promise_type : RoutinePromise {
    Routine get_return_object() { return Make(std::coroutine_handle<promise_type>::from_promise(*this)); }
    void return_void() noexcept {}
};

template <class Value>
struct RoutineOf<Value>::promise_type : RoutinePromise {
    RoutineOf get_return_object() {
        return Make(Make(std::coroutine_handle<promise_type>::from_promise(*this)), value);
    }
    void return_value(Value result) { *value = std::move(result); }

    std::shared_ptr<std::optional<Value>> value = std::make_shared<std::optional<Value>>();
};

}  // namespace Vellmoor::engine
