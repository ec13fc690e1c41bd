// Makes of the package's readable tables the one file that the game loads.
#pragma once

#include <iosfwd>

namespace Vellmoor {

// Reads and checks the tables of the package folder. Says what is wrong with them, or else writes
// them into the packed folder.
bool PackTables(std::ostream& output);
// What is wrong, and what rows name that isn't there yet, though the game gets along without it. False where
// nothing could be packed.
bool ListWhatToMend(std::ostream& output);
// Every table with the keys of its rows. Says what can't be read, and then gives false.
bool ListTables(std::ostream& output, std::ostream& faults);

}  // namespace Vellmoor
