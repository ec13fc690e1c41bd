// Makes of the package's readable tables the one file that the game loads.
#pragma once

#include <iosfwd>

#include "script/command.h"

namespace Vellmoor {

// Reads and checks the tables of the package folder. Says what is wrong with them, or else writes
// them into the packed folder.
// With the commands of the game, lines of script are checked by what each of them takes.
bool PackTables(std::ostream& output, const ScriptCommands& commands = {});
// What is wrong, and what rows name that isn't there yet, though the game gets along without it. False where
// nothing could be packed.
bool ListWhatToMend(std::ostream& output, const ScriptCommands& commands = {});
// Every table with the keys of its rows. Says what can't be read, and then gives false.
bool ListTables(std::ostream& output, std::ostream& faults);
// What can stand in a line of script, for whoever writes one: all commands that have to do with that word.
void ListCommands(std::ostream& output, const ScriptCommands& commands, std::string_view word);

}  // namespace Vellmoor
