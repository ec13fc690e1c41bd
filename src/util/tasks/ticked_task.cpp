/*
 * Resumes a coroutine once for each Step() and hands on the time it yielded; the destructor frees
 * the coroutine unless it was moved away.
 */
#include "util/tasks/ticked_task.h"

#include "util/common/mini.h"

namespace Vellmoor {

WrappedTickedTask::WrappedTickedTask(std::function<bool(int64_t&)> onTick, std::function<bool()> isDirty)
    : onTick_(std::move(onTick)), isDirty_(std::move(isDirty)) {
    Mini::ThrowNullIf(onTick_, "onTickDelegate 不能为null");
}

TickedRoutine::~TickedRoutine() {
    if (handle_) handle_.destroy();
}

bool TickedRoutine::Step(int64_t& nextLoop) {
    // A coroutine that is done must not be resumed.
    if (handle_.done()) return false;
    handle_.resume();
    nextLoop = handle_.promise().nextLoop;
    return !handle_.done();
}

}  // namespace Vellmoor
