/*
 * Hands the game's start, frames and fixed steps to the one status manager, which runs whichever
 * status is current; an override that doesn't call the method here cuts the statuses off from it.
 */
#include "app/core/application/zr_base_game.h"

#include "app/core/status/zr_application_status_manager.h"

namespace Vellmoor {

void ZRBaseGame::StartFirstGameState(ApplicationMode mode, const std::string& state) {
    auto statuses = ZRApplicationStatusManager::Instance();
    mode == ApplicationMode::Release ? statuses->EnterStatus(state) : statuses->EnterTestModel(state);
}

void ZRBaseGame::Update() {
    ZRApplicationStatusManager::Instance()->AppUpdate();
}
void ZRBaseGame::FixedStepUpdate() {
    ZRApplicationStatusManager::Instance()->AppFixedUpdate();
}
void ZRBaseGame::OnGuiPass() {
    ZRApplicationStatusManager::Instance()->AppOnGuiPass();
}

}  // namespace Vellmoor
