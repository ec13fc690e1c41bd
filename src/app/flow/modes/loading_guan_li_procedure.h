// The way into the management of the sect: a new game's first day, or the settlement of the time that the
// player was out, and then the sect's hall.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

class LoadingGuanLiProcedure final : public LoadingProcedure {
    engine::Routine Load() override;
};

}  // namespace Vellmoor
