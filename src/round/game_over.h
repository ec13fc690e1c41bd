// The end of a game, once it is marked as lost, and the ways on from there.
#pragma once

#include <functional>

namespace Vellmoor {

// Shows the end; the player goes on from there.
void ReadyGameOver();
// `clear` also empties all save slots.
void RunGameOverLogic(bool clear);

// Forgets the run in memory. The slots stay until ClearGameSaves(), when a new game has really begun.
void ClearGameRound();
void ClearGameSaves(std::function<void(int result)> callback = {});
void GameOverReLoad();
void GameOverExitGame();

}  // namespace Vellmoor
