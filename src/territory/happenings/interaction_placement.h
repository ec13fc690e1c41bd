// What happens where in the coming ten days: each place draws from its own pools, and the errands of the land
// are spread over all of them.
#pragma once

#include <string_view>

namespace Vellmoor {

// All places, and the people who can be met there.
void ConfigLocationInteraction();
// A scene that the player can't leave for a while.
void ConfigLocationInteraction(std::string_view independentScene);

}  // namespace Vellmoor
