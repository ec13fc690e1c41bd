#include "util/tasks/kt_routine_bundler.h"

#include "base/process_wide.h"
#include "engine/loop/clock.h"
#include "util/tasks/kt_frame_cost_board.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

namespace {

// All bundled routines of a frame add to one cost.
void NoteCost(int64_t frame, TimeSpan cost) {
    struct CostedFrame {
        int64_t number = -1;
    };
    float& sum = KTFrameCostBoard::Current().KTCoutineCost;
    if (std::exchange(ProcessWide<CostedFrame>().number, frame) != frame) sum = 0;
    sum += std::chrono::duration<float>(cost).count();
}

}  // namespace

KTRoutineBundler::KTRoutineBundler(int maxMS) : maxMS_(maxMS) {
    BeginStep();
}

void KTRoutineBundler::BeginStep() {
    KTUtilsEx::ElaspsedThisFrame();  // the frame's time counts from here on, if nobody asked before
    stepFrame_ = engine::TheClock().FrameNumber();
    stepStart_ = SharedG::Clock().Elapsed();
}

KTRoutineBundler::Pause KTRoutineBundler::Step() {
    if (stepFrame_ == engine::TheClock().FrameNumber())
        NoteCost(stepFrame_, SharedG::Clock().Elapsed() - stepStart_);
    return {this};
}

// In a new frame there is always a step, however much of its time others have used.
bool KTRoutineBundler::HasToWait() {
    bool isSameFrame = stepFrame_ == engine::TheClock().FrameNumber();
    bool isOverTime = maxMS_ == -1 ? KTUtilsEx::IsOverOneFrame()
                                   : KTUtilsEx::ElaspsedThisFrame() * 1000 > static_cast<float>(maxMS_);
    if (isSameFrame && isOverTime) return true;
    BeginStep();
    return false;
}

}  // namespace Vellmoor
