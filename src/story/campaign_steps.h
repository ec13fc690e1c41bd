// The player opens the next step of a campaign: it costs points of the day, and the scene that is played
// opens it.
#pragma once

#include "base/verdict.h"

namespace Vellmoor {

class StrategyTreeSP;
class StrategyTreeTable;

// The root at once, any other step when one that leads there is open.
Verdict CanBeginStep(StrategyTreeSP& tree, const StrategyTreeTable& step);
void BeginStep(StrategyTreeSP& tree, const StrategyTreeTable& step);

}  // namespace Vellmoor
