// Two small flags for threads that race for the same thing: exactly one of them gets it.
#pragma once

#include <atomic>

namespace Vellmoor {

// Set once and for good.
class InterlockedFlag {
  public:
    // True only for the caller that set it.
    bool TrySetFlag() { return !set_.exchange(true); }
    bool Value() const { return set_; }

  private:
    std::atomic<bool> set_ = false;
};

// Taken by one caller at a time.
class KTInterlockedBool {
  public:
    bool TryEnter() { return !taken_.exchange(true); }
    void Exit() { taken_ = false; }

  private:
    std::atomic<bool> taken_ = false;
};

}  // namespace Vellmoor
