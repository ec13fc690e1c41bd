// What the game is doing: the number of each status that it can be in. A saved game keeps it.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(GameStatus, None, Loading, Start, Main, GuanLi, Meeting, XingXia, Travel, IndependentScene,
           GameTest);

// Whether a game can be saved in it, and taken up there again.
bool IsSavedIn(GameStatus status);
// As the player reads it where he chooses a save. Empty for a status in which nothing is saved.
std::string TextOfSavedStatus(GameStatus status, const std::string& independentScene);

}  // namespace Vellmoor
