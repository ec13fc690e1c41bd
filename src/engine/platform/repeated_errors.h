// For what is done anew in every frame: an error there would fill the log within minutes. The same one from
// the same place is logged once and then counted; it is told again when it has come 10, 100, 1,000 times.
//     GuardedEachFrame("GuanLiState.OnUpdate", [&] { state.OnUpdate(); });
#pragma once

#include <string_view>

namespace Vellmoor::engine {

// Counts the exception that is being handled; for a catch block.
void LogRepeatedError(std::string_view where);

// False when it failed.
template <class Call>
bool GuardedEachFrame(std::string_view where, Call&& call) {
    try {
        call();
        return true;
    } catch (...) {
        LogRepeatedError(where);
        return false;
    }
}

}  // namespace Vellmoor::engine
