// Lines that run later, after so many hours, days, ten-day periods or months. A save keeps them.
#pragma once

#include <string_view>

#include "script/records/game_script_delay_machine.h"

namespace Vellmoor {

void AddGameScriptDelayMachine(std::string_view key, DelayType type, int32_t number, std::string_view script);
void RemoveGameScriptDelayMachine(std::string_view key);  // all of that key

// So many of these units have passed: counts down what waits for them, and runs what is due.
void RunGameScriptDelayMachine(DelayType type, int32_t pass);
void RunHourPassLogic(int32_t number);

}  // namespace Vellmoor
