// Lets a long routine take as many steps in a frame as the frame's time allows, instead of one:
//     KTRoutineBundler bundler;
//     for (Cell& cell : map) {
//         cell.Generate();
//         co_await bundler.Step();
//     }
#pragma once

#include <cstdint>

#include "util/common/clocks.h"

namespace Vellmoor {

class KTRoutineBundler {
  public:
    // How many milliseconds of each frame may be used; -1 is what the game has to give.
    explicit KTRoutineBundler(int maxMS = -1);
    KTRoutineBundler(const KTRoutineBundler&) = delete;

    // Waits for the next frame only when this one's time is used up.
    struct Pause {
        KTRoutineBundler* bundler;
        bool IsRunning() const { return bundler->HasToWait(); }
    };
    Pause Step();

  private:
    void BeginStep();
    bool HasToWait();

    int maxMS_;
    int64_t stepFrame_ = 0;
    TimeSpan stepStart_{};
};

}  // namespace Vellmoor
