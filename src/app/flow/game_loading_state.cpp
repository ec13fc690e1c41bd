/*
 * Hands both calls to NotBuilt, along with the name of the status or scene that was asked for.
 */
#include "app/flow/game_loading_state.h"

#include "base/not_built.h"

namespace Vellmoor {

void GameLoadingState::LoadGameStatus(GameStatus toStatu, bool save) {
    NotBuilt("GameLoadingState.LoadGameStatus", {NameOf(toStatu), save});
}

void GameLoadingState::LoadGameScene(GameScene scene) {
    NotBuilt("GameLoadingState.LoadGameScene", {NameOf(scene)});
}

}  // namespace Vellmoor
