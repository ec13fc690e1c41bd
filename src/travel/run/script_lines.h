// Runs a line of a road's content for whoever travels.
#pragma once

#include <optional>
#include <string>

#include "script/script_modes.h"

namespace Vellmoor {

// What it has changed, in the player's words; often nothing. Empty, with the reason in the log, when it
// fails.
std::optional<std::string> RunLineForTraveller(const std::string& line,
                                               GameScriptExcuteMode mode = GameScriptExcuteMode::Normal);

}  // namespace Vellmoor
