// What the process runs of the fast line.
#pragma once

#include <atomic>
#include <cstdint>

namespace Vellmoor {

struct RDTRunningInfoGlobal {
    static inline std::atomic<int32_t> RDTLibCount = 0;  // engines that live
};

}  // namespace Vellmoor
