// The game object: it launches the game, lets its systems run each frame, and hears what the program is told.
// Whoever needs a domain asks that domain, never this class: System<HallvarSystem>().GetShengWangLv().
#pragma once

#include "app/core/application/zr_base_game.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "sect/hallvar_system.h"

namespace Vellmoor {

class VellmoorGame final : public ZRBaseGame {
  public:
    static VellmoorGame* Instance();  // null when the program runs another game, or none

    // All systems: when a game is loaded, and when it is left.
    void OnGameSystemInit();
    void GameSystemClear();

    void OnApplicationAwake() override;
    void OnLauchAfterFramework() override;
    void Update() override;
    void OnApplicationQuit() override;
    void OnApplicationPause(bool pauseStatus) override;
};

}  // namespace Vellmoor
