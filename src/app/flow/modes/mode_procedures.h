// What the modes do from moment to moment.
#pragma once

#include "app/core/status/zr_procedure_base.h"
#include "base/not_built.h"

namespace Vellmoor {

// The player gets ready for a journey; it begins as soon as he is.
class TravelReadyProcedure final : public ZRProcedureBase {
    void OnEnter() override;
    void OnUpdate() override;
};

// Those that follow are still to be written, each in its own domain.

class RunTravelProcedure final : public ZRProcedureBase {
    void OnEnter() override { NotBuilt("RunTravelProcedure"); }
};
class RunTravelXXStoryProcedure final : public ZRProcedureBase {
    void OnEnter() override { NotBuilt("RunTravelXXStoryProcedure"); }
};

}  // namespace Vellmoor
