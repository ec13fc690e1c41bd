// Makes the windows in the folders below known to the window manager.
#pragma once

namespace Vellmoor {

void AddScreens();

}  // namespace Vellmoor
