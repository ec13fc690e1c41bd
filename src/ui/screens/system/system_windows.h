// The windows of starting, saving, settings and the end: each has its line here.
#pragma once

namespace Vellmoor {

void AddSystemWindows();

}  // namespace Vellmoor
