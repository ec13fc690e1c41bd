// The first day of a new game.
#pragma once

namespace Vellmoor {

// By the current scenario and the player's choices. The run must be empty.
void ConfigNewGameData();

}  // namespace Vellmoor
