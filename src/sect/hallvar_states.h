// The sect's states: blessings, crises and moods that come and go.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor {

enum class DurationMode : int32_t;

// Counts down the states that last for days, or for xun.
void RunHallvarStateLogic(DurationMode mode, int pass);
void CheackHallvarStateAutoHappen();
// What a tag in a state's description stands for: "{hallvarXiaYi}" is the sect's chivalry. Others stay.
std::string DoTranslateHallvarStateDesc(std::string_view tag);

}  // namespace Vellmoor
