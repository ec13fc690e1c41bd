/*
 * Gathers what each frame cost before, in and after the coroutines, and writes the spread to a log
 * on request. The switch is read when a tracer is made, so one made while it was off stays without
 * data even if it is turned on later.
 */
#include "boot/frame_cost_tracer.h"

#include "boot/ov_dev_helper.h"
#include "log/kt_log_manager.h"
#include "util/tasks/kt_frame_cost_board.h"

namespace Vellmoor {

FrameCostTracer::FrameCostTracer() {
    OVDevHelper::WarnOnce(FrameCostTracerConfig::Enabled ? "FrameCostTracer 被启用"
                                                         : "FrameCostTracer 被禁用");
    if (FrameCostTracerConfig::Enabled)
        KTFrameCostBoard::Current().OnFrameEnd.Add(this, &FrameCostTracer::NewData);
}

void FrameCostTracer::NewData(float pre, float ktc, float render) {
    // Costs arrive in seconds, the ranges in LogResult are milliseconds: 0.016 becomes 16 and
    // falls between 10 and 20.
    preCosts_.NewData(pre * 1000);
    ktcCosts_.NewData(ktc * 1000);
    renderCosts_.NewData(render * 1000);
}

void FrameCostTracer::LogResult(IKTLogger& logger) const {
    if (!FrameCostTracerConfig::Enabled) return;
    const std::vector<float> ranges{5, 10, 20, 40, 80};
    logger.Info(preCosts_.GetResult("渲染前耗时: ", ranges, 10));
    logger.Info(ktcCosts_.GetResult("KTC耗时: ", ranges, 10));
    logger.Info(renderCosts_.GetResult("渲染耗时: ", ranges, 10));
}

}  // namespace Vellmoor
