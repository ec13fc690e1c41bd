/*
 * Converts a span to whole milliseconds and a UTC time to text in Beijing's time.
 */
#include "util/common/ext.h"

#include "base/numbers.h"

namespace Vellmoor {

int32_t Ext::TotalMS(TimeSpan span) {
    return TruncateToInt(static_cast<double>(span.count()) / 10'000);
}

std::string Ext::ToBJString(DateTime utc, std::string_view pattern) {
    constexpr int64_t firstTickOfYear10000 = 3'155'378'976'000'000'000;
    // Asked before the shift, since eight hours later the unset date would pass for a real one.
    if (utc == DateTime()) return "NULL";
    auto there = utc + std::chrono::hours(8);
    if (there.ticks >= firstTickOfYear10000) throw IndexError("no such date in Beijing");
    return there.ToText(pattern);
}

}  // namespace Vellmoor
