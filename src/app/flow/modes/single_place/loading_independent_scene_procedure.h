// The way into a single place where the player has to stay for a while, as at the beginning of some
// scenarios.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

class LoadingIndependentSceneProcedure final : public LoadingProcedure {
    engine::Routine Load() override;
};

}  // namespace Vellmoor
