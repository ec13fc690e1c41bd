// One call that comes later, after anything that a routine can wait for:
//     CallAfter(Seconds(2), this, [this] { AskAgain(); });
//     CallAfter(NextFrame(), [] { SaveGame(); });
// Give the owner where the call uses one: it may be gone by then, and the call goes with it. What comes more
// than once, or in several steps, is a routine.
#pragma once

#include "engine/loop/routine.h"

namespace Vellmoor::engine {

namespace detail {

template <class Wait>
Routine WaitAndCall(Wait wait, std::function<void()> call) {
    co_await wait;
    call();
}

template <class Wait>
Routine WaitAndCallFor(std::weak_ptr<void> owner, Wait wait, std::function<void()> call) {
    co_await wait;
    if (!owner.expired()) call();
}

}  // namespace detail

template <class Wait>
RoutineHandle CallAfter(Wait wait, std::function<void()> call) {
    return StartRoutine(detail::WaitAndCall(std::move(wait), std::move(call)));
}
template <class Wait, class Owner>
RoutineHandle CallAfter(Wait wait, Owner* owner, std::function<void()> call) {
    return StartRoutine(detail::WaitAndCallFor(owner->Life(), std::move(wait), std::move(call)));
}

}  // namespace Vellmoor::engine
