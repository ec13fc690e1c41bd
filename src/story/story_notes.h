// Reminders of stories that the player has begun.
#pragma once

#include <string_view>

#include "base/shared.h"

namespace Vellmoor {

class GameStoryNoteSP;

// With the time as it is shown. Empty when there is such a note already, closed or not.
Shared<GameStoryNoteSP> AddGameStoryNote(std::string_view key, std::string_view times);
void RemoveGameStoryNote(std::string_view key);

}  // namespace Vellmoor
