#include "app/core/calls/zr_application_tool.h"

#include "engine/loop/clock.h"
#include "engine/loop/routine.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

namespace {

engine::Routine CallAfterFixedStep(std::function<void()> callback) {
    co_await engine::FixedStep();
    if (callback) callback();
}

}  // namespace

void ZRApplicationTool::CallWithDelay(std::function<void()> callback, float time) {
    time > 0 ? KTUtilsEx::CallWithDelay(std::move(callback), time) : callback();
}

void ZRApplicationTool::CallInNextframe(std::function<void()> callback) {
    if (engine::TheClock().TimeScale() == 0) return callback();
    CallInNextframeWithoutTimeScale(std::move(callback));
}

void ZRApplicationTool::CallInNextframeWithoutTimeScale(std::function<void()> callback) {
    engine::StartRoutine(CallAfterFixedStep(std::move(callback)));
}

std::function<void()> ZRApplicationTool::WhileAlive(std::weak_ptr<void> owner,
                                                    std::function<void()> callback) {
    return [owner = std::move(owner), callback = std::move(callback)] {
        if (!owner.expired()) callback();
    };
}

}  // namespace Vellmoor
