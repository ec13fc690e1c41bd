#include "ui/screens/land/land_windows.h"

namespace Vellmoor {

void AddLandWindows() {}

}  // namespace Vellmoor
