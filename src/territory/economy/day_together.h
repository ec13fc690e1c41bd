// A helper is company, too: what the leader will remember of the day, and that they know each other better
// now.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// What happened, drawn from the talks about 同去采集, or in a town 同去帮工. Empty at the next places of the
// day.
std::string SpendDayTogether(const Shared<RoleSP>& helper, bool isInTown);

}  // namespace Vellmoor
