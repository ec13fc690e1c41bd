// All systems of the game. One that only listens has its line here, too: it must exist without being asked.
#pragma once

namespace Vellmoor {

void AddGameSystems();

}  // namespace Vellmoor
