/*
 * Swaps the windows of preparation for the one of departure, then asks the travel system at each
 * update whether the journey can begin.
 */
#include "app/flow/modes/mode_procedures.h"

#include "game/vellmoor_game.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void TravelReadyProcedure::OnEnter() {
    auto& windows = ZRUIManager::Instance();
    for (const char* panel : {"UIXingXiaTopBarPanel", "UIXingXiaPreparePanel", "UIXingXiaRolesSelectPanel"})
        windows.CloseUI(panel);
    windows.OpenUI("UIXingXiaTravelReadyPanel");
    // Lifted last, so the exchange of windows stays hidden.
    windows.CloseOcclusion(0.5f);
}

void TravelReadyProcedure::OnUpdate() {
    if (VellmoorGame::Instance()->travailSystem->CurrentTravailState() == TravelRunningState::Ready)
        ChangeProcedure<RunTravelProcedure>();
}

}  // namespace Vellmoor
