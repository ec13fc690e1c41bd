// Scenes in which people talk, and the player answers.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

class GameAVGSystem : public ZRGameSystem {
  public:
    // Returns at once; the story goes on by itself. The role may be empty.
    void RunAVGStory(std::string_view key, const Shared<RoleSP>& role);
    // Somebody who offers a menu of things to do, one a line. Without a role only the place does.
    void RunInteractionMenuAVG(std::string_view roleKey, std::string_view title, std::string_view menuScripts,
                               int level);
};

}  // namespace Vellmoor
