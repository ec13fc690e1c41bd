// Turns the events of SDL into the engine's own.
#pragma once

#include <SDL.h>

#include <optional>

#include "engine/draw/screen.h"

namespace Vellmoor::engine {

// Empty for what the game has no use for. A dense display has several pixels for each point of the window.
std::optional<InputEvent> Translate(const SDL_Event& event, Vector2 pixelsPerPoint);

}  // namespace Vellmoor::engine
