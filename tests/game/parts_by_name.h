// For tests that see where the game leads the player, and don't follow him there.
#pragma once

#include "app/loading/modes.h"

namespace Vellmoor {

inline void AddPartsByName() {
    for (auto part : {GameStatus::Main, GameStatus::GuanLi, GameStatus::XingXia, GameStatus::Travel,
                      GameStatus::IndependentScene})
        AddMode(part, Mode());
}

}  // namespace Vellmoor
