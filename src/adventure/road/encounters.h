// What may meet the leader on the road. The sets 路上的奇遇 and 遇事的日子 name the stories, and the days on
// which one waits. Feasts are kept free of them.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// Those that were planned for a date come first. Of the others, nobody comes again before he has met them
// all, nor within half a year.
void PlanEncountersOfXun(const Shared<RoleSP>& leader);

}  // namespace Vellmoor
