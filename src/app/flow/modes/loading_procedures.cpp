#include "app/flow/modes/loading_procedures.h"

#include "life/simulator/behavior_simulator.h"
#include "resource/resource_loader.h"
#include "round/game_over.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

// Whoever comes back from a game begins anew: windows that remember what was chosen in them end with it.
engine::Routine LoadingMainProcedure::Load() {
    if (GameLoadingState::s_preState() == GameStatus::Start)
        ZRUIManager::Instance().Init(std::make_unique<KTUIProvider>());
    else
        ResourceLoader::PoolClearExcept({});
    co_return;
}

engine::Routine LoadingGameTestProcedure::Load() {
    OpenLoadingPanel();
    ClearGameRound();
    BehaviorSimulatorTool::InitSimulator();
    co_return;
}

}  // namespace Vellmoor
