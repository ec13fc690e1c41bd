// Leads the player through the windows in which he sets up a new game, one after the other, back where he
// wants to, and into its first day. His old saves stay until he has confirmed the last one.
#pragma once

#include <string>

#include "app/core/status/zr_procedure_base.h"
#include "base/signal.h"

namespace Vellmoor {

class GameMainSelectNewGameProcedure final : public ZRProcedureBase {
  public:
    void OnEnter() override;
    void OnExit() override { visit_.StopListening(); }

  private:
    // At that message, the next window takes the place of the one that sent it.
    template <class Message>
    void GoOnAt(const std::string& uiName, const std::string& nextUIName);
    void GoBack();
    engine::Routine PreLoadCreateUI();
    static void OnNewGameSettingConfirm();
    static void BeginGame();

    struct Visit : Listener {};
    Visit visit_;
};

}  // namespace Vellmoor
