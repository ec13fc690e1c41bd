// The game as both programs start it: in a window, or played by commands.
#pragma once

#include <memory>

#include "engine/loop/application.h"

namespace Vellmoor {

std::unique_ptr<engine::Application> MakeGame();

// The mountains of its pages go on to both sides of a wide window.
inline constexpr char besideTheScreen[] = "Assets/art/theme/theme.sheet#mountains";

}  // namespace Vellmoor
