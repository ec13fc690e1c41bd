// Tells whoever writes lines of script which commands there are, and what each of them takes.
#pragma once

#include <iosfwd>

#include "content/content_tables.h"
#include "script/command.h"
#include "script/game_script_component.h"

namespace Vellmoor {

GameScriptComponent DescribeCommand(const Command& command);
// Those with that word in their name or description, with what their rows say.
void ListCommands(std::ostream& output, const ContentTables& content, const ScriptCommands& commands,
                  std::string_view word);

}  // namespace Vellmoor
