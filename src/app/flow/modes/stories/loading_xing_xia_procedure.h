// The way into an adventure of stories: those of the ten days ahead are planned on it.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

class LoadingXingXiaProcedure final : public LoadingProcedure {
    engine::Routine Load() override;
};

}  // namespace Vellmoor
