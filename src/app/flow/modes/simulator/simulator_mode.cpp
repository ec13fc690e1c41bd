/*
 * Registers the game test status with its loading step, which clears the round and sets the
 * simulator up; on entry the status then starts the procedure that belongs to the current test
 * project.
 */
#include "app/flow/modes/simulator/simulator_mode.h"

#include "app/flow/modes/simulator/behavior_simulator_procedure.h"
#include "app/loading/modes.h"
#include "life/simulator/behavior_simulator.h"
#include "round/game_over.h"

namespace Vellmoor {

void AddSimulatorMode() {
    AddMode<GameTestState, LoadingGameTestProcedure>(GameStatus::GameTest);
}

engine::Routine LoadingGameTestProcedure::Load() {
    OpenLoadingPanel();
    ClearGameRound();
    BehaviorSimulatorTool::InitSimulator();
    co_return;
}

void GameTestState::OnEnterStatus() {
    InitProcedures<BehaviorSimulatorProcedure>();
    // A project added to the enum needs its own procedure listed and started here.
    if (s_CurrentTestProject == GameTestProject::BehaviorSimulator)
        StartProcedure<BehaviorSimulatorProcedure>();
}

}  // namespace Vellmoor
