// The end of a game, once it is marked as lost, and the ways on from there.
#pragma once

#include <functional>

namespace Vellmoor {

// The window that tells the player how it ended; he goes on from there.
struct ShowGameOver {
    using Answer = void;
};
void ReadyGameOver();
// `clear` also empties all save slots.
void RunGameOverLogic(bool clear);

// Forgets the run in memory. The slots stay until ClearGameSaves(), when a new game has really begun.
void ClearGameRound();
void ClearGameSaves(std::function<void(int result)> callback = {});
void GameOverReLoad();
void GameOverExitGame();

}  // namespace Vellmoor
