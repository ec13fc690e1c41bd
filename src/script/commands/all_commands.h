// All that lines of script can do and ask. Each file of this folder has the commands on one matter; a new
// file is named here.
#pragma once

#include "script/command.h"

namespace Vellmoor {

void AddAllCommands(ScriptCommands& commands);

// How lines run other lines, and what they remember for each other
std::vector<Command> FlowCommands();
std::vector<Command> MemoryCommands();
std::vector<Command> FlagCommands();

// What may depend on the world around the sect
std::vector<Command> WorldConditions();

}  // namespace Vellmoor
