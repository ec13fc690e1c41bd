#include "log/game_debug.h"

#include "base/errors.h"
#include "engine/platform/log.h"

namespace Vellmoor {

namespace {
std::atomic<bool> debugActive = false;
}

bool GameDebug::DebugActive() {
    return debugActive;
}
void GameDebug::SetDebugActive(bool active) {
    debugActive = active;
}

void GameDebug::Log(std::string_view message) {
    if (debugActive) engine::Log(message);
}

void GameDebug::LogWarning(std::string_view message) {
    if (debugActive) engine::LogWarning(message);
}

void GameDebug::LogError(std::string_view message) {
    if (debugActive) engine::LogError(message);
}

void GameDebug::LogErrorAndThrow(std::string_view message) {
    if (!debugActive) return;
    engine::LogError(message);
    throw Error(std::string(message));
}

}  // namespace Vellmoor
