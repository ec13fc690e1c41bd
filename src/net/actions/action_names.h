// What the log calls an action. The application registers its names in the container, as an ActionNameDict
// under "ActionNameDict".
#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace Vellmoor {

using ActionNameDict = std::map<int32_t, std::string>;

std::string GetActionName(int32_t actionId);  // empty when it has none

}  // namespace Vellmoor
