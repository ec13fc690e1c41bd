/*
 * Puts a clock reading before and after each loop of the scheduler and books the result. While
 * tracing is on, OnTick() clears the sending figures, runs the plain loop, in which the transport
 * can fill them, and passes both times to Note(). That updates the last and highest values and the
 * log under one lock, which the text reports take too.
 */
#include "util/tasks/ticked_task_sceduler_traced.h"

#include "base/format.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

void TickedTaskScedulerTraced::OnTick() {
    if (!enableTrace_) return TickedTaskSceduler::OnTick();
    UDPSentCountThisLoop = 0;
    UDPSendCostSw = Stopwatch();
    int64_t start = Ticks();
    TickedTaskSceduler::OnTick();
    // The lock is taken only in here, after the tasks have run, so readers don't wait for a whole
    // loop.
    Note(start, Ticks());
}

void TickedTaskScedulerTraced::Note(int64_t start, int64_t end) {
    std::lock_guard guard(lock_);
    // The first loop has none before it, and its delay stays 0.
    if (lastEnd_ != 0) delay_.Note(static_cast<int>(start - lastEnd_));
    cost_.Note(static_cast<int>(end - start));
    sendCost_.Note(static_cast<int>(UDPSendCostSw.Elapsed().count()));
    coverery_.SetLastSize(cost_.last);
    lastEnd_ = end;

    runLog_.Add({.StartTS = start,
                 .Cost = cost_.last,
                 .Margin = delay_.last,
                 .UDPInputCount = UDPInputCountThisLoop,
                 .UDPInputTSFirst = FirstUDPTSThisLoop,
                 .UDPInputTSLast = LastUDPTSThisLoop,
                 .UDPSentCount = UDPSentCountThisLoop,
                 .UDPSendCost = sendCost_.last});
}

void TickedTaskScedulerTraced::ResetMax() {
    std::lock_guard guard(lock_);
    delay_.max = cost_.max = sendCost_.max = 0;
}

double TickedTaskScedulerTraced::CoveredPercent() const {
    // A share, not a number up to 100: 2'500'000 of a second's 10'000'000 ticks give 0.25.
    return static_cast<double>(coverery_.LastSecondCountSize().size) / 10'000'000;
}

std::string TickedTaskScedulerTraced::LastAndMax::ToText() const {
    return StringExt::TicksToMS(last) + "/" + StringExt::TicksToMS(max);
}

std::string TickedTaskScedulerTraced::LastLoopInfo() const {
    std::lock_guard guard(lock_);
    return Format("Last/Max: [Delay{0}, Cost{1} UDPCost{2}] 覆盖 {3:P1}",
                  {delay_.ToText(), cost_.ToText(), sendCost_.ToText(), CoveredPercent()});
}

std::string TickedTaskScedulerTraced::Last100RunLog() const {
    if (!enableTrace_) return "TraceDisabled";
    std::lock_guard guard(lock_);
    return runLog_.Report();
}

}  // namespace Vellmoor
