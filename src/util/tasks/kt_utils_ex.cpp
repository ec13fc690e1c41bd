/*
 * Measures the current frame from a shared start time and puts calls off to later. The first query
 * in a frame sets that start, so time spent before it isn't counted. IsOverOneFrame adds an
 * estimate of the drawing, taken from the cost board, and compares the sum with the target
 * duration.
 */
#include "util/tasks/kt_utils_ex.h"

#include "base/process_wide.h"
#include "engine/loop/application.h"
#include "engine/loop/call_after.h"
#include "engine/loop/clock.h"
#include "log/ali_log_helper.h"
#include "util/common/clocks.h"
#include "util/container/kt_utils.h"
#include "util/tasks/kt_frame_cost_board.h"
#include "util/tasks/kt_thread_counter.h"

namespace Vellmoor {

namespace {

struct FrameStart {
    // Keeps frame 0 from matching before a start time was taken.
    int64_t frame = -1;
    TimeSpan time{};
};

}  // namespace

float KTUtilsEx::TriggerNewFrame() {
    auto& start = ProcessWide<FrameStart>();
    TimeSpan now = SharedG::Clock().Elapsed();
    int64_t frame = engine::TheClock().FrameNumber();
    // The call that sets the start returns 0; one made 12 ms later in the same frame returns
    // 0.012.
    if (start.frame != frame) start = {frame, now};
    return std::chrono::duration<float>(now - start.time).count();
}

bool KTUtilsEx::IsOverOneFrame() {
    return ElaspsedThisFrame() + LastRenderCostModified() > TargetMaxFrameDuration();
}

float KTUtilsEx::TargetMaxFrameDuration() {
    int framesPerSecond = engine::TheClock().TargetFrameRate();
    // The limit never falls below 0.03: 20 frames per second give 0.05, but 60 give 0.03 and not
    // 0.017. A rate of 0 or less must not reach the division.
    return framesPerSecond > 0 ? std::max(0.03f, 1.0f / static_cast<float>(framesPerSecond)) : 0.03f;
}

float KTUtilsEx::LastRenderCostModified() {
    // The initial cost of 0 counts as 5 ms, and a single slow drawing of 50 ms as only 20.
    return std::clamp(KTFrameCostBoard::Current().LastRenderCost, 0.005f, 0.02f);
}

void KTUtilsEx::CallWithDelay(std::function<void()> callback, float time, bool realTime) {
    if (!callback) return;
    if (time <= 0)
        engine::CallAfter(engine::NextFrame(), std::move(callback));
    else if (realTime)
        engine::CallAfter(engine::RealSeconds(time), std::move(callback));
    else
        engine::CallAfter(engine::Seconds(time), std::move(callback));
}

void KTUtilsEx::CallWithDelay(engine::Component& mb, std::function<void()> callback, float time,
                              bool realTime) {
    if (!callback) return;
    // Whether the owner still lives is tested when the call comes due. The lambda holds its life
    // handle and not `mb`, which may be gone by then.
    auto whileItLasts = [owner = mb.Life(), callback = std::move(callback)] {
        if (!owner.expired()) callback();
    };
    CallWithDelay(std::move(whileItLasts), time, realTime);
}

void KTUtilsEx::ExitApp() {
    KTUtils::LogWarning(AliLogHelper::AliCloudLogTargetEverRunned ? "阿里云日志启动过。"
                                                                  : "阿里云日志没有启动过。");
    if (KTUtilsExConfig::LogThreadCountWhenAppExit) {
        KTUtils::LogWarning("运行中的线程：{0}{1}",
                            {KTThreadCounter::Running(), KTThreadCounter::DumpRunningThread("\n", "\n", "")});
    }
    engine::Loop::Quit();
}

}  // namespace Vellmoor
