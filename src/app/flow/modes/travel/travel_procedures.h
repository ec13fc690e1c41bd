// What a journey does from moment to moment.
#pragma once

#include "app/core/status/zr_procedure_base.h"

namespace Vellmoor {

// The player gets ready for a journey; it begins as soon as he is.
class TravelReadyProcedure final : public ZRProcedureBase {
    void OnEnter() override;
    void OnUpdate() override;
};

// The journey goes on by itself from here, also where it was saved.
class RunTravelProcedure final : public ZRProcedureBase {
    void OnEnter() override;
};

}  // namespace Vellmoor
