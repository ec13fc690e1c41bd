#include "ui/screens/heroes/heroes_windows.h"

namespace Vellmoor {

void AddHeroWindows() {}

}  // namespace Vellmoor
