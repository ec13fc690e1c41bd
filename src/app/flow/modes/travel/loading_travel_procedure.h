// The way onto the road: a journey was prepared by whoever begins it.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

class LoadingTravelProcedure final : public LoadingProcedure {
    engine::Routine Load() override { co_return; }
};

}  // namespace Vellmoor
