/*
 * Takes a journey from readiness to running: the first procedure shows the ready panel and looks
 * at the travel system on each update, and once the state is Ready it hands over to the second,
 * which runs the journey.
 */
#include "app/flow/modes/travel/travel_procedures.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void TravelReadyProcedure::OnEnter() {
    auto& windows = ZRUIManager::Instance();
    // The story adventure opens these same windows on entry.
    for (const char* panel : {"UIXingXiaTopBarPanel", "UIXingXiaPreparePanel", "UIXingXiaRolesSelectPanel"})
        windows.CloseUI(panel);
    windows.OpenUI("UIXingXiaTravelReadyPanel");
    windows.CloseOcclusion(0.5f);
}

void TravelReadyProcedure::OnUpdate() {
    if (System<TravelSystem>().CurrentTravailState() == TravelRunningState::Ready)
        ChangeProcedure<RunTravelProcedure>();
}

void RunTravelProcedure::OnEnter() {
    System<TravelSystem>().RunTravel();
    ZRUIManager::Instance().CloseOcclusion(0.5f);
}

}  // namespace Vellmoor
