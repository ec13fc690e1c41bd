// The windows of adventures: each has its line here.
#pragma once

namespace Vellmoor {

void AddXingXiaWindows();

}  // namespace Vellmoor
