// The parts of the game that the player goes through. Each registers itself, and has one line here.
#pragma once

namespace Vellmoor {

// Once, before the program enters its first status.
void AddGameFlow();

}  // namespace Vellmoor
