// Saves the game soon after silver, hours or what was found out were spent, or a scene has ended. Whoever is
// thrown out of it then, by a power cut or by anything else, finds his purse as he left it.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class SafeKeepingSystem : public ZRGameSystem {
  public:
    void OnCreate() override;
    void Clear() override { next_.Stop(); }

  private:
    template <class Message>
    void SaveAfter();

    engine::RoutineHandle next_;
};

}  // namespace Vellmoor
