// The windows of the game itself, which show its records and ask its systems.
#pragma once

namespace Vellmoor {

// Once, before the first of them is opened.
void AddScreens();

}  // namespace Vellmoor
