// The key text of the packed files that the game comes with. It is a setting beside them, pack.key, so that
// whoever packs other ones can choose his own.
#pragma once

#include <string>

namespace Vellmoor {

std::string PackKey();

}  // namespace Vellmoor
