/*
 * Counts the congestion window in segments and, beside it, a credit in bytes. Acknowledgements let
 * it grow up to the peer's window, and segments sent again make it shrink.
 */
#include "rdt/engine/cog_win_helper.h"

#include <algorithm>

namespace Vellmoor {

void CCogWinHelper::Set(uint32_t window, uint32_t mss) {
    window_ = window;
    credit_ = window * mss;
}

void CCogWinHelper::UpdateCogWinInInput(uint32_t peerWindow, uint32_t mss) {
    if (window_ >= peerWindow) return;
    if (window_ < threshold_) {
        ++window_;
        credit_ += mss;
    } else {
        credit_ = std::max(credit_, mss);
        // Above the threshold growth is slow: with an mss of 1400 and a window of 4, the credit of
        // 5600 first gains 350 + 87, and the fourth call reaches the 7000 for a fifth segment.
        credit_ += mss * mss / credit_ + mss / 16;
        if ((window_ + 1) * mss <= credit_) ++window_;
    }
    if (window_ > peerWindow) Set(peerWindow, mss);
}

void CCogWinHelper::UpdateCogWinInFlush(bool quick, bool lost, uint32_t resent, uint32_t inFlight,
                                        uint32_t mss) {
    if (quick) {
        threshold_ = std::max(inFlight / 2, IRDT_THRESH_MIN);
        Set(threshold_ + resent, mss);
    }
    // Comes after the quick case so that a loss overrides it and starts again from one segment.
    if (lost) {
        threshold_ = std::max(window_ / 2, IRDT_THRESH_MIN);
        Set(1, mss);
    }
    if (window_ == 0) Set(1, mss);
}

}  // namespace Vellmoor
