// What happens at the sect's own places for a while, and whether the player has looked there since it began.
#pragma once

namespace Vellmoor {

bool HasUnseenEvent();
void SeeAllEvents();

}  // namespace Vellmoor
