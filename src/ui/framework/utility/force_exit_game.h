// For what can't be gone on with: a message, and its only button quits.
#pragma once

#include <string>

namespace Vellmoor {

void ForceExitGame(const std::string& msg);

}  // namespace Vellmoor
