// How script lines are run, and how long what they remember lasts.
#pragma once

#include <string>
#include <vector>

#include "base/enum_names.h"

namespace Vellmoor {

// Commands act differently, or not at all, depending on who runs them.
NAMED_ENUM(GameScriptExcuteMode, Test = -1, Normal, XingXiaFeedBack, Story2BuildCar, Travail2BuildCar,
           Story2NoBuildCar);

// Local: for one collection of lines. Story: until its owner is done. Save: as long as the game.
NAMED_ENUM(GameMemorySaveType, Local, Story, Save);

// A row holds when one of its conditions does, a list when all of its rows do.
using ConditionRow = std::vector<std::string>;
using ConditionList = std::vector<ConditionRow>;

}  // namespace Vellmoor
