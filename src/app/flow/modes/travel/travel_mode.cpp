/*
 * Registers the journey status and answers the request to leave it. Entry chooses between two
 * procedures: the ready panel for a journey that is configured but not begun, and the running
 * journey in other cases.
 */
#include "app/flow/modes/travel/travel_mode.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/travel/loading_travel_procedure.h"
#include "app/flow/modes/travel/travel_procedures.h"
#include "app/loading/game_loading_state.h"
#include "app/loading/modes.h"
#include "game/audio/audio_play_manager.h"
#include "game/records/runtime_data.h"
#include "log/game_debug.h"
#include "travel/travel_requests.h"
#include "travel/travel_system.h"

namespace Vellmoor {

void AddTravelMode() {
    // A journey is no status that is saved: the last one is where he set out.
    AnswerTo<LeaveTravel>([](const LeaveTravel&) {
        GameLoadingState::LoadGameStatus(RuntimeData::Instance()->LastRunGameState(), true);
    });
    AddMode<XTravelState, LoadingTravelProcedure>(GameStatus::Travel);
}

void XTravelState::OnEnterStatus() {
    AudioPlayManager::Instance().PlayBGM(AudioBGM::XINGXIA_STATE_BGM, true);
    GameDebug::Log("进入旅途状态");
    // Both are prepared whichever starts, as TravelReadyProcedure later changes to
    // RunTravelProcedure.
    InitProcedures<TravelReadyProcedure, RunTravelProcedure>();
    const auto& travel = System<TravelSystem>();
    // The ready panel needs all three: state None, a configured journey and the wish to show it. A
    // journey whose state is already Ready, for example, goes straight to RunTravelProcedure.
    bool isPrepared = travel.CurrentTravailState() == TravelRunningState::None && travel.Configed() &&
                      travel.DisplyReadUI();
    isPrepared ? StartProcedure<TravelReadyProcedure>() : StartProcedure<RunTravelProcedure>();
}

}  // namespace Vellmoor
