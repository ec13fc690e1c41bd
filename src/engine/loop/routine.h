// Work that goes on over many frames, written as one function:
//     Routine Greet(Label& label) {
//         co_await Seconds(0.5f);
//         label.SetText("江湖");
//         co_await Until([&] { return label.WasSeen(); });
//     }
// The first step runs inside the call that starts it. An error ends that routine alone and is logged.
// A routine's arguments are copied into it; what it uses by reference must outlive it, as its owner does.
#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>

#include "engine/scene/object.h"

namespace Vellmoor::engine {

class RoutineState;

class Routine {
  public:
    struct promise_type;

    Routine(Routine&& other) noexcept = default;
    Routine& operator=(Routine&& other) noexcept = default;

  private:
    friend class Routines;
    explicit Routine(std::shared_ptr<RoutineState> state) : state_(std::move(state)) {}
    std::shared_ptr<RoutineState> state_;
};

class RoutineHandle {
  public:
    RoutineHandle() = default;

    void Stop() const;  // also from inside the routine itself: it ends at its next wait
    bool IsRunning() const;
    // The error that ended it, if one did.
    std::exception_ptr Error() const;

  private:
    friend class Routines;
    explicit RoutineHandle(std::shared_ptr<RoutineState> state) : state_(std::move(state)) {}
    std::shared_ptr<RoutineState> state_;
};

// What a routine can wait for with co_await; another Routine or a RoutineHandle too.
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
// Starts a routine that ends with its owner, and where asked, as soon as the owner is hidden.
RoutineHandle StartRoutine(Component& owner, Routine routine, bool endsWhenHidden = false);

}  // namespace Vellmoor::engine
