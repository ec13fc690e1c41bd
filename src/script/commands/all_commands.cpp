#include "script/commands/all_commands.h"

namespace Vellmoor {

void AddAllCommands(ScriptCommands& commands) {
    for (auto collection : {FlowCommands, MemoryCommands, FlagCommands, WorldConditions})
        commands.Add(collection());
}

}  // namespace Vellmoor
