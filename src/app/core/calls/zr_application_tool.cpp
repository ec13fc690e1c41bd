/*
 * Puts callbacks off through CallAfter, or runs them before returning where there is nothing to
 * wait for, so callers must be ready for both.
 */
#include "app/core/calls/zr_application_tool.h"

#include "engine/loop/call_after.h"
#include "engine/loop/clock.h"

namespace Vellmoor {

void ZRApplicationTool::CallWithDelay(std::function<void()> callback, float time) {
    if (time <= 0) return callback();
    engine::CallAfter(engine::Seconds(time), std::move(callback));
}

void ZRApplicationTool::CallInNextframe(std::function<void()> callback) {
    if (engine::TheClock().TimeScale() == 0) return callback();
    CallInNextframeWithoutTimeScale(std::move(callback));
}

void ZRApplicationTool::CallInNextframeWithoutTimeScale(std::function<void()> callback) {
    engine::CallAfter(engine::FixedStep(), std::move(callback));
}

std::function<void()> ZRApplicationTool::WhileAlive(std::weak_ptr<void> owner,
                                                    std::function<void()> callback) {
    // The owner is held weakly, so a waiting callback doesn't keep it alive. Whether it still
    // lives is asked when the call falls due, not when it is ordered.
    return [owner = std::move(owner), callback = std::move(callback)] {
        if (!owner.expired()) callback();
    };
}

}  // namespace Vellmoor
