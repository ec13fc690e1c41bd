// The windows and widgets that all screens share.
#pragma once

namespace Vellmoor {

// The manager does this as soon as it exists.
void AddCommonWindows();

}  // namespace Vellmoor
