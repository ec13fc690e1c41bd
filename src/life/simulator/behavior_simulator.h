// Lets designers watch a few heroes and the gods live, day by day, outside of any game:
//     BehaviorSimulatorTool::EnterCustomBehaviorTest({"顾长亭", "石敢"}, gods);
// They are the only people of an empty game, so lines of content find them as they always do.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "base/shared.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class RoleSP;
enum class RoleGodType : int32_t;

namespace BehaviorSimulatorTool {

// Goes there, unless the way already leads there.
void EnterCustomBehaviorTest(std::vector<std::string> roleList, std::map<RoleGodType, std::string> testGods);
// On the way, once the game is empty.
void InitSimulator();

}  // namespace BehaviorSimulatorTool

class SimulatedDays {
  public:
    SimulatedDays();

    // One day. What everybody did is the report; what of it is done goes up to 1.
    engine::Routine LiveThroughDay();
    void DayPass();

    int year = 1, month = 1, day = 1;
    float progress = 0;
    std::string report;
};

}  // namespace Vellmoor
