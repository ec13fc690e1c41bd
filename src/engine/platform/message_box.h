// A message of the system's own, for what has to be told when there is no window of the game.
#pragma once

#include <string>

namespace Vellmoor::engine {

// Returns when the player has read it. It also goes to the error stream, where all of it goes without a
// display.
void ShowMessageBox(const std::string& title, const std::string& text);

}  // namespace Vellmoor::engine
