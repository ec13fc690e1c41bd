// Turns the events of SDL into the engine's own.
#pragma once

#include <SDL.h>

#include <array>
#include <optional>

#include "engine/screen/screen.h"

namespace Vellmoor::engine {

// Empty for what the game has no use for. A dense display has several pixels for each point of the window.
std::optional<InputEvent> Translate(const SDL_Event& event, Vector2 pixelsPerPoint);

// Tells the fingers on a touch screen apart: the first one acts like a mouse.
class Fingers {
  public:
    std::optional<InputEvent> Translate(const SDL_TouchFingerEvent& event, Vector2 screenSize);

  private:
    std::array<std::optional<SDL_FingerID>, 2> down_;
};

}  // namespace Vellmoor::engine
