// The windows of scenes, contests and notes: each has its line here.
#pragma once

namespace Vellmoor {

void AddStoryWindows();

}  // namespace Vellmoor
