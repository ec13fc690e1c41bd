// The way from one part of the game to another: it clears the screen, loads what the next part needs, and
// saves.
#pragma once

#include "base/enum_names.h"
#include "game/records/game_status.h"

namespace Vellmoor {

NAMED_ENUM(GameScene, GameScene, GameRunScene, XingXiaScene);

class GameLoadingState {
  public:
    static void LoadGameStatus(GameStatus toStatu, bool save);
    static void LoadGameScene(GameScene scene);
};

}  // namespace Vellmoor
