// The first day of a new game.
#pragma once

namespace Vellmoor {

// By the current scenario and the player's choices. The run must be empty. Once the new world stands, the
// save slots of the last one are emptied; without a leader it raises an error, and they stay.
void ConfigNewGameData();

}  // namespace Vellmoor
