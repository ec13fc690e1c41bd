// The jobs that members of the sect can be sent to.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class WorkerProjectSystem : public ZRGameSystem {
  public:
    void UpdateWorkTimes(int days);
    void RefreshWorkProjectDuration();  // each xun
};

}  // namespace Vellmoor
