// The windows of the land and its market: each has its line here.
#pragma once

namespace Vellmoor {

void AddLandWindows();

}  // namespace Vellmoor
