// What the windows' floor asks the game for: whether a text may be written, music, and the story cards.
#pragma once

namespace Vellmoor {

void RegisterWindowServices();

}  // namespace Vellmoor
