// What developers want to know of a running program: its memory, what the cloud log keeps of it, and the
// switches of all such measurements. The driver calls these by name.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor::Diagnostics {

std::string MemoryStatus();
// Gives back what isn't in use, and the paintings of pictures that nobody sees.
std::string FreeMemory();

// The newest lines of the last day that contain the text, a hundred at most. Raises an error without a log
// service.
std::string FindLogs(const std::string& text);

// All of them with their values; "KTFrameCostBoardConfig.Enabled true" sets one.
std::string Switches(std::string_view change);

}  // namespace Vellmoor::Diagnostics
