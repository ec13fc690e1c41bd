// Makes the windows of this folder known to the window manager.
#pragma once

namespace Vellmoor {

void AddStartWindows();

}  // namespace Vellmoor
