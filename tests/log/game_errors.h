// The errors that a test lets the game log. They are heard whatever ran before: a game that is not being developed
// logs nothing.
#pragma once

#include "engine/logged_errors.h"
#include "log/game_debug.h"

namespace Vellmoor {

class GameErrors : public engine::LoggedErrors {
  public:
    GameErrors() { GameDebug::SetDebugActive(true); }
    ~GameErrors() { GameDebug::SetDebugActive(wasActive_); }

  private:
    bool wasActive_ = GameDebug::DebugActive();
};

}  // namespace Vellmoor
