// The game saves itself, unless the player doesn't want that: before and after each scene, and before each
// way from one part of the game to the next. Whoever ends it in the middle of one finds all that he did
// before.
#pragma once

namespace Vellmoor {

void AutoSave();

}  // namespace Vellmoor
