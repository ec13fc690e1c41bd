// Tells in a few lines how much memory the program uses. It looks anew twice a second at most: whoever shows
// it in every frame need not draw it in every frame.
#pragma once

#include <string>

#include "engine/platform/device.h"

namespace Vellmoor {

class MemoryDetector {
  public:
    std::string MemoryMsg();
    static std::string MemoryMsg(const engine::MemoryUse& use);

  private:
    std::string msg_;
    double lookedAt_ = 0;
};

}  // namespace Vellmoor
