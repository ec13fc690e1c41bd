// Asks a peer that takes nothing more when it will, and answers such questions.
#pragma once

#include <cstdint>

#include "rdt/engine/segment.h"

namespace Vellmoor {

class CProbehelper {
  public:
    void TellWindow() { answers_ = true; }  // with the next flush
    int64_t NextSendTime() const { return next_; }

    struct Probes {
        bool ask, answer;
    };
    // What this flush has to send.
    Probes Take(int64_t now, uint32_t peerWindow);

  private:
    static constexpr int64_t IRDT_PROBE_INIT = 7000, IRDT_PROBE_LIMIT = 120000;

    bool answers_ = false;
    int64_t wait_ = 0, next_ = never;
};

}  // namespace Vellmoor
