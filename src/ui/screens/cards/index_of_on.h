// Which one of several toggles is on.
#pragma once

#include <algorithm>
#include <vector>

#include "engine/widgets/toggle.h"

namespace Vellmoor {

// The first one; -1 when none is.
inline int IndexOfOn(const std::vector<engine::Handle<engine::Toggle>>& toggles) {
    auto on = std::ranges::find_if(toggles, [](const auto& toggle) { return toggle->IsOn(); });
    return on == toggles.end() ? -1 : static_cast<int>(on - toggles.begin());
}

}  // namespace Vellmoor
