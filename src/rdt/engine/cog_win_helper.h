// The congestion window: fewer segments are under way when some got lost. Links turn it off; what it costs on
// a line that loses much is more than it saves.
#pragma once

#include <atomic>
#include <cstdint>

namespace Vellmoor {

class CCogWinHelper {
  public:
    uint32_t Cogwnd() const { return window_; }

    // After each datagram that has acknowledged something new.
    void UpdateCogWinInInput(uint32_t peerWindow, uint32_t mss);
    // After each flush: was anything sent again early, and after its time?
    void UpdateCogWinInFlush(bool quick, bool lost, uint32_t resent, uint32_t inFlight, uint32_t mss);

  private:
    static constexpr uint32_t IRDT_THRESH_INIT = 2, IRDT_THRESH_MIN = 2;

    void Set(uint32_t window, uint32_t mss);

    std::atomic<uint32_t> window_ = 0;
    uint32_t credit_ = 0;  // bytes towards the next segment
    uint32_t threshold_ = IRDT_THRESH_INIT;
};

}  // namespace Vellmoor
