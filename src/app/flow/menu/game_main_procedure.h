// Waits in the main menu for what the player wants: a new game, or one of his saves.
#pragma once

#include "app/core/status/zr_procedure_base.h"
#include "base/signal.h"

namespace Vellmoor {

class GameMainProcedure final : public ZRProcedureBase {
  public:
    void OnEnter() override;
    void OnUpdate() override;
    void OnExit() override { visit_.StopListening(); }

  private:
    void OnEnterNewGame();
    void OnEnterContinueGame();

    bool enterNewGame = false;  // chosen already: what the player does while the menu leaves is ignored
    struct Visit : Listener {};
    Visit visit_;
};

}  // namespace Vellmoor
