// The portrait, which any window can hold, and the windows that are about portraits.
#pragma once

namespace Vellmoor {

// Once, at start-up.
void AddAvatarWindows();

}  // namespace Vellmoor
