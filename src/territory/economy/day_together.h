// A helper is company, too: what the leader will remember of the day, and that they know each other better
// now.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// Lines for the player. What happens is drawn from the talks about 同去采集, or in a town 同去帮工.
std::vector<std::string> SpendDayTogether(const Shared<RoleSP>& helper, bool isInTown);

}  // namespace Vellmoor
