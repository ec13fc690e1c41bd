// The mind of a fighter: all that he can do, all that he may want, and what he notices. The whole table of it
// stands in the .cpp file.
#pragma once

#include <memory>

#include "battle/ai/battle_words.h"
#include "planner/goap_agent.h"

namespace Vellmoor {

class BattleUnit;

std::unique_ptr<GOAPAgent<BattleWords>> MakeGeneralAIAgent(BattleUnit& unit);

}  // namespace Vellmoor
