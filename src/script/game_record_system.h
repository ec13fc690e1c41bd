// The marks that story content sets and counts, and the switches that open parts of the game one by one.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class GameRecordSystem : public ZRGameSystem {
  public:
    void SetSystemFlag(std::string_view key, bool active);
};

}  // namespace Vellmoor
