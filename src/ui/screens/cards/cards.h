// What many screens show: heroes and martial arts as cards, slots, and what is looked at. They have no window
// of their own.
#pragma once

namespace Vellmoor {

void AddCards();

}  // namespace Vellmoor
