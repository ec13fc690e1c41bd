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
#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>

#include "engine/loop/completion.h"
#include "engine/scene/object.h"

namespace Vellmoor::engine {

class Component;
class RoutineList;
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
    explicit Routine(std::shared_ptr<RoutineState> state) : state_(std::move(state)) {}
    std::shared_ptr<RoutineState> state_;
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
struct Routine::promise_type {
    struct Pause {
        RoutineState& routine;
        bool over = false;  // there is nothing left to wait for

        bool await_ready() const noexcept;
        void await_suspend(std::coroutine_handle<>) const noexcept {}
        void await_resume() const;
    };
    struct Call {
        RoutineState& caller;
        Routine called;

        bool await_ready() const noexcept { return false; }
        bool await_suspend(std::coroutine_handle<>) const;
        void await_resume() const;
    };

    Routine get_return_object();
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() noexcept {}
    void unhandled_exception() noexcept;

    Pause await_transform(NextFrame);
    Pause await_transform(EndOfFrame);
    Pause await_transform(FixedStep);
    Pause await_transform(Seconds wait);
    Pause await_transform(RealSeconds wait);
    Pause await_transform(Until wait);
    Pause await_transform(Completion work);
    Call await_transform(Routine called) { return {*state, std::move(called)}; }
    template <class Work>
        requires requires(const Work& work) {
            { work.IsRunning() } -> std::same_as<bool>;
        }
    Pause await_transform(Work work) {
        if (!work.IsRunning()) return {*state, true};
        return await_transform(Until([work] { return !work.IsRunning(); }));
    }

    RoutineState* state = nullptr;
};

}  // namespace Vellmoor::engine
