/*
 * Keeps the finished text and measures again only when it is half a second old.
 */
#include "app/core/console/memory_detector.h"

#include "base/format.h"
#include "engine/loop/clock.h"

namespace Vellmoor {

std::string MemoryDetector::MemoryMsg() {
    double now = engine::TheClock().RealSeconds();
    // The empty text forces the first look, whatever the clock says. After a look at 10.0, a call
    // at 10.3 gets the old text and one at 10.5 a new one.
    if (msg_.empty() || now - lookedAt_ >= 0.5) {
        msg_ = MemoryMsg(engine::UsedMemory());
        lookedAt_ = now;
    }
    return msg_;
}

std::string MemoryDetector::MemoryMsg(const engine::MemoryUse& use) {
    // A megabyte is a million bytes here, not 1048576.
    auto megabytes = [](int64_t bytes) { return static_cast<float>(bytes) * 0.000001f; };
    return Format(
        "Alloc Memory : {0}M\nReserved Memory : {1}M\nUnused Reserved: {2}M\nHeap Size : {3}M\nHeap Used : "
        "{4}M",
        {megabytes(use.allocated), megabytes(use.reserved), megabytes(use.unusedReserved),
         megabytes(use.heap), megabytes(use.heapUsed)});
}

}  // namespace Vellmoor
