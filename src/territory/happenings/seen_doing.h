// What somebody is seen doing, in a line, at his job or wherever else he can be met. He stays at it for ten
// days. Then comes what the player has seen of nobody yet, else what is longest ago.
#pragma once

#include <string>
#include <string_view>

#include "base/shared.h"

namespace Vellmoor {

class WorkProjectSP;

// The job that he is at. Whoever is ill keeps his, and lies in bed; then it is empty.
Shared<WorkProjectSP> JobAtHand(std::string_view workerKey);

// Empty for whoever can't be met.
std::string SeenDoing(std::string_view roleKey);

}  // namespace Vellmoor
