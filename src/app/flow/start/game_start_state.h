// The first status of the program: from the black screen to the main menu.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

class GameStartState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

// Shows the game's title and goes on by itself.
class GameStartAnimationProcedure final : public ZRProcedureBase {
    void OnEnter() override { Start(ShowTitle()); }
    engine::Routine ShowTitle();
};

}  // namespace Vellmoor
