// Lets the simulated days pass: one by one at the push of a button, or by themselves.
#pragma once

#include <optional>

#include "app/core/status/zr_procedure_base.h"
#include "life/simulator/behavior_simulator.h"

namespace Vellmoor {

class UIBehaviorSimulator;

class BehaviorSimulatorProcedure final : public ZRProcedureBase {
    void OnEnter() override;
    void OnUpdate() override;
    void OnExit() override { day_.Stop(); }
    void OnDestroy() override { day_.Stop(); }

    void RunNext();
    void Begin() { day_ = engine::StartRoutine(RunDay()); }
    engine::Routine RunDay();
    void ShowDate();

    engine::Handle<UIBehaviorSimulator> panel_;
    std::optional<SimulatedDays> days_;
    engine::RoutineHandle day_;
    float _currentTime = 0;  // since the last automatic day
};

}  // namespace Vellmoor
