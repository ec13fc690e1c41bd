// Ten days away from the sect: the next one comes when the player has read the last, and whoever waits on it
// for the leader has had his answer. Then he goes home, or straight on where the scenario has no days at
// home.
#pragma once

#include "app/core/status/zr_procedure_base.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class RoadDiaryProcedure final : public ZRProcedureBase {
    void OnEnter() override { days_ = engine::StartRoutine(PassXun()); }
    void OnExit() override { days_.Stop(); }
    void OnDestroy() override { days_.Stop(); }

    static engine::Routine PassXun();

    engine::RoutineHandle days_;
};

}  // namespace Vellmoor
