#include "util/tasks/kt_utils_ex.h"

#include "base/process_wide.h"
#include "engine/loop/clock.h"
#include "engine/loop/routine.h"
#include "util/common/clocks.h"

namespace Vellmoor {

namespace {

struct FrameStart {
    int64_t frame = -1;
    TimeSpan time{};
};

engine::Routine WaitAndCall(std::function<void()> callback, float time, bool realTime) {
    if (time <= 0) {
        co_await engine::NextFrame();
    } else if (realTime) {
        co_await engine::RealSeconds(time);
    } else {
        co_await engine::Seconds(time);
    }
    callback();
}

}  // namespace

KTFrameCostBoard& KTFrameCostBoard::Current() {
    return ProcessWide<KTFrameCostBoard>();
}

float KTUtilsEx::ElaspsedThisFrame() {
    auto& start = ProcessWide<FrameStart>();
    TimeSpan now = SharedG::Clock().Elapsed();
    int64_t frame = engine::TheClock().FrameNumber();
    if (start.frame != frame) start = {frame, now};
    return std::chrono::duration<float>(now - start.time).count();
}

bool KTUtilsEx::IsOverOneFrame() {
    float drawing = std::clamp(KTFrameCostBoard::Current().RenderCost, 0.005f, 0.02f);
    int framesPerSecond = engine::TheClock().TargetFrameRate();
    float budget = framesPerSecond > 0 ? std::max(0.03f, 1.0f / static_cast<float>(framesPerSecond)) : 0.03f;
    return ElaspsedThisFrame() + drawing > budget;
}

void KTUtilsEx::CallWithDelay(std::function<void()> callback, float time, bool realTime) {
    if (callback) engine::StartRoutine(WaitAndCall(std::move(callback), time, realTime));
}

}  // namespace Vellmoor
