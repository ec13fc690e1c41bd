#include "app/flow/game_start_state.h"

#include "base/not_built.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void GameStartState::OnEnterStatus() {
    NotBuilt("GameStartState.OnEnterStatus");
    // Until there is a start, the samples are something to look at.
    ZRUIManager::Instance().Init(std::make_unique<KTUIProvider>());
    ZRUIManager::Instance().OpenUI("Gallery");
}

}  // namespace Vellmoor
