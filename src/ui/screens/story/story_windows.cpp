#include "ui/screens/story/story_windows.h"

namespace Vellmoor {

void AddStoryWindows() {}

}  // namespace Vellmoor
