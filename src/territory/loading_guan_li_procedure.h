// The way into the management of the sect: a new game's first day, or the settlement of the time that the
// player was out, and then the sect's hall.
#pragma once

#include "app/flow/loading/loading_procedure.h"

namespace Vellmoor {

// The window of the hall stands above this floor.
class IGuanLiHallvarMenuBarPanel {
  public:
    virtual ~IGuanLiHallvarMenuBarPanel() = default;
    virtual void ShowHallvarView(bool isShown) = 0;
};

class LoadingGuanLiProcedure final : public LoadingProcedure {
    engine::Routine Load() override;

    void ConfigGuanLi();
};

}  // namespace Vellmoor
