/*
 * Derives a link's running and active seconds from millisecond stamps.
 */
#include "rdt/status/player_link_debug_info.h"

#include <algorithm>

namespace Vellmoor {

// clock_ is declared last, so it takes the clock over after the other members have used it.
PlayerLinkDebugInfo::PlayerLinkDebugInfo(std::function<int64_t()> clock)
    : CreatedTime(clock()), RAWSendBandwidth(clock), RAWRecvBandwidth(clock), clock_(std::move(clock)) {}

double PlayerLinkDebugInfo::RunningSeconds() const {
    if (ConnectTime == notYet) return 0;
    // Read once, so that an end set meanwhile by another thread can't slip between test and use.
    int64_t end = ExitTime;
    return static_cast<double>((end == notYet ? clock_() : end) - ConnectTime) / 1000;
}

double PlayerLinkDebugInfo::ActiveSeconds() const {
    if (ConnectTime == notYet) return 0;
    int64_t last = std::max(RAWSendBandwidth.LastTS(), RAWRecvBandwidth.LastTS());
    return static_cast<double>(std::max<int64_t>(0, last - ConnectTime)) / 1000;
}

}  // namespace Vellmoor
