// The windows of heroes: each has its line here.
#pragma once

namespace Vellmoor {

void AddHeroWindows();

}  // namespace Vellmoor
