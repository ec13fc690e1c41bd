// What the cloud log and the rest of the program tell each other.
#pragma once

#include <atomic>

namespace Vellmoor {

struct AliLogHelper {
    static inline std::atomic<float> CurrentAllMemUse = 0;  // in MiB; 0 while nobody has measured it
    static inline std::atomic<bool> AliCloudLogTargetEverRunned = false;
};

}  // namespace Vellmoor
