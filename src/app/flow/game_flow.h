// All statuses of the game and the scenes behind its windows, by their names.
#pragma once

namespace Vellmoor {

// Once, before the program enters its first status.
void AddGameFlow();

}  // namespace Vellmoor
