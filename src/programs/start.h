// The game as both programs start it: in a window, or played by commands.
#pragma once

#include <memory>

#include "engine/loop/application.h"

namespace Vellmoor {

std::unique_ptr<engine::Application> MakeGame();

}  // namespace Vellmoor
