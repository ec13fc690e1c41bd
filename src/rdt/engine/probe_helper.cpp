/*
 * Decides for each flush whether to ask a peer with a window of 0 for its window, and whether to
 * answer such a question.
 */
#include "rdt/engine/probe_helper.h"

#include <algorithm>
#include <utility>

namespace Vellmoor {

CProbehelper::Probes CProbehelper::Take(int64_t now, uint32_t peerWindow) {
    bool asks = false;
    if (peerWindow != 0) {
        wait_ = 0;
        next_ = never;
    } else if (wait_ == 0) {
        // The first flush that sees a closed window only starts the wait. Questions follow after
        // 7000, then 10500, then 15750, up to steps of 120000.
        wait_ = IRDT_PROBE_INIT;
        next_ = now + wait_;
    } else if (now >= next_) {
        asks = true;
        wait_ = std::min(wait_ + wait_ / 2, IRDT_PROBE_LIMIT);
        next_ = now + wait_;
    }
    return {asks, std::exchange(answers_, false)};
}

}  // namespace Vellmoor
