// The game as both programs start it: in a window, or played by commands.
#pragma once

#include <memory>
#include <string>

#include "engine/loop/application.h"

namespace Vellmoor {

// Raises an error when another game plays in the same data folder.
std::unique_ptr<engine::Application> MakeGame();

// What went wrong last, for a player whose game didn't start.
std::string LastError();

// The mountains of its pages go on to both sides of a wide window.
inline constexpr char besideTheScreen[] = "Assets/art/theme/theme.sheet#mountains";

}  // namespace Vellmoor
