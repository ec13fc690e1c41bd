// Plays like somebody who touches whatever he sees, without reading: each window has to lead on, whatever is
// done to it, and nothing may break.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor {

class Driver;

// So many touches and drags. Fails where for a minute of game time nothing that is touched changes anything.
// Gives the windows that were seen, each with how often.
std::string Wander(Driver& driver, uint64_t seed, int touches);

}  // namespace Vellmoor
