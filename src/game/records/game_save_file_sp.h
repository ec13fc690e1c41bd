// What is known of one save slot without loading it.
#pragma once

#include "game/records/game_status.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class GameSaveFileSP : public SaveablePojo<GameSaveFileSP> {
  public:
    GameSaveFileSP();

    SAVED(int32_t, SaveID);
    SAVED(Text, File);
    SAVED(Text, SaveTimes);  // on the player's clock
    SAVED(Text, GameTimes);  // on the game's calendar
    SAVED(GameStatus, GameState);

    std::string Desc() const;
};

}  // namespace Vellmoor
