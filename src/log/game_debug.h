// The game's own code logs through this class; it writes to the engine's log only while DebugActive is on.
#pragma once

#include <string_view>

namespace Vellmoor {

class GameDebug {
  public:
    static bool DebugActive();
    static void SetDebugActive(bool active);

    static void Log(std::string_view message);
    static void LogWarning(std::string_view message);
    static void LogError(std::string_view message);
    // While DebugActive is on, logs the error and throws; otherwise returns, and the caller goes on with its
    // fallback.
    static void LogErrorAndThrow(std::string_view message);
};

}  // namespace Vellmoor
