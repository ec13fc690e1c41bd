// Which stories the ten days ahead hold in an adventure that consists of nothing else: those of the scenario,
// those that must come, and those that are drawn.
#pragma once

namespace Vellmoor {

void PlanStoriesAhead();

}  // namespace Vellmoor
