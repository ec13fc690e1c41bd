/*
 * Turns the recorded loops into an HTML paragraph with one line of text for each. Report() walks
 * from older to newer and hands Describe() the start of the loop before, as the time between two
 * starts isn't stored. Counts, arrival times and sending times of 0 become blanks, which keeps the
 * columns in place.
 */
#include "util/tasks/ticked_task_run_log.h"

#include "base/format.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

constexpr size_t mostLoopsShown = 3000;
constexpr int64_t ticksPerMillisecond = 10'000;

using StringExt::TicksToMS;

std::string CountOrBlank(int64_t count, size_t digits) {
    return count == 0 ? std::string(digits, ' ') : FormatOne(count, "D" + std::to_string(digits));
}

// 0 means that nothing arrived. Other times count from the loop's start and are negative for what
// came before it.
std::string InputTime(int64_t time, const TickedTaskRunLog& loop) {
    return time == 0 ? std::string(7, ' ') : StringExt::TicksToMSWithSign(time - loop.StartTS);
}

// 50'000 ticks are 5 ms and get a 4, 30'000 get a 2, exactly 20'000 get no mark.
std::string Mark(char what, int64_t ticks) {
    if (ticks > 4 * ticksPerMillisecond) return std::string(" ") + what + "4";
    if (ticks > 2 * ticksPerMillisecond) return std::string(" ") + what + "2";
    return "";
}

std::string Describe(const TickedTaskRunLog& loop, int64_t previousStart) {
    // 6 messages in 20'000 ticks, which are 2 ms, make 3 a millisecond.
    int64_t sentPerMillisecond =
        loop.UDPSendCost == 0 ? 0 : loop.UDPSentCount * ticksPerMillisecond / loop.UDPSendCost;
    return Format("[{0}]\t[{1}] [{2}]\t\t发[{3}]个, 用时[{4}], 发速<<{5}>>\t\t收[{6}]个: [{7}, {8}]",
                  {TicksToMS(loop.Margin), TicksToMS(loop.StartTS - previousStart), TicksToMS(loop.Cost),
                   CountOrBlank(loop.UDPSentCount, 3),
                   loop.UDPSendCost == 0 ? std::string(6, ' ') : TicksToMS(loop.UDPSendCost),
                   CountOrBlank(sentPerMillisecond, 3), CountOrBlank(loop.UDPInputCount, 4),
                   InputTime(loop.UDPInputTSFirst, loop), InputTime(loop.UDPInputTSLast, loop)}) +
           Mark('D', loop.Margin) + Mark('C', loop.Cost) + "\n";
}

}  // namespace

std::string TickedTaskRunLogs::Report() const {
    if (loops_.Count() == 0) return "";
    std::string report = "<p>\n";
    size_t oldest = loops_.Count() - std::min(loops_.Count(), mostLoopsShown);
    // The oldest one only lends its start to the next: 3000 loops give 2999 lines, a single loop
    // gives none.
    for (size_t i = oldest + 1; i < loops_.Count(); ++i) report += Describe(loops_[i], loops_[i - 1].StartTS);
    return report + "</p>\n";
}

}  // namespace Vellmoor
