// Somebody who follows the sect's campaigns, and first the story that leads to them. Nobody sees it: he takes
// each step that is open, as far as his hours at home go.
#pragma once

#include "engine/loop/routine.h"

namespace Vellmoor {

class StrategyTreeSP;
class TerritoryLocationInteractionTable;

class UnseenCampaigns {
  public:
    // One visit at home.
    engine::Routine GoOn();

    int steps = 0;  // that he has won

  private:
    engine::Routine TakeSteps(const TerritoryLocationInteractionTable& campaign);
};

}  // namespace Vellmoor
