#include "util/container/dispose_helper.h"

#include "engine/platform/log.h"

namespace Vellmoor {

void DisposeHelper::Dispose() {
    auto action = std::exchange(onDispose_, nullptr);
    if (!action) return;
    try {
        action();
    } catch (...) {
        engine::LogCurrentError("DisposeHelper");
    }
}

}  // namespace Vellmoor
