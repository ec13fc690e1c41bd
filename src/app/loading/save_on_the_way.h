// The automatic save between two parts of the game. The next one stands ready by then, so that the game is
// taken up there when this save is loaded.
#pragma once

#include "engine/loop/routine.h"
#include "game/records/game_status.h"

namespace Vellmoor {

class GameLoadingState;

// Without leave to save, or where nothing is saved, only a moment passes. A player whose game can't be stored
// may try again, or go on without.
engine::Routine SaveOnTheWay(GameLoadingState& state, GameStatus target, bool maySave);

}  // namespace Vellmoor
