#include "script/commands/all_commands.h"

namespace Vellmoor {

void AddAllCommands(ScriptCommands& commands) {
    for (auto collection : {FlowCommands, MemoryCommands, FlagCommands}) commands.Add(collection());
}

}  // namespace Vellmoor
