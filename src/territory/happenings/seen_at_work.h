// What somebody is seen doing at his job, in a line. Of several workers each does something else, and after
// ten days all of them do.
#pragma once

#include <string>
#include <string_view>

#include "base/shared.h"

namespace Vellmoor {

class WorkProjectSP;

// The job that he is at. Whoever is ill keeps his, and lies in bed; then it is empty.
Shared<WorkProjectSP> JobAtHand(std::string_view workerKey);

// Empty for whoever is at none.
std::string SeenAtWork(std::string_view workerKey);

}  // namespace Vellmoor
