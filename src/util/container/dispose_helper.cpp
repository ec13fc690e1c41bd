/*
 * Empties the member before the action runs, so a nested or second Dispose() finds nothing.
 */
#include "util/container/dispose_helper.h"

#include "engine/platform/log.h"

namespace Vellmoor {

void DisposeHelper::Dispose() {
    if (auto action = std::exchange(onDispose_, nullptr)) engine::Guarded("DisposeHelper", action);
}

}  // namespace Vellmoor
