/*
 * Passes the game's messages to the engine's log while one process-wide switch is on, and drops
 * them otherwise.
 */
#include "log/game_debug.h"

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/platform/log.h"

namespace Vellmoor {

namespace {
// Atomic, so that one thread can flip the switch while others log.
struct DebugSwitch {
    std::atomic<bool> isOn = false;
};
}  // namespace

bool GameDebug::DebugActive() {
    return ProcessWide<DebugSwitch>().isOn;
}
void GameDebug::SetDebugActive(bool active) {
    ProcessWide<DebugSwitch>().isOn = active;
}

void GameDebug::Log(std::string_view message) {
    if (DebugActive()) engine::Log(message);
}

void GameDebug::LogWarning(std::string_view message) {
    if (DebugActive()) engine::LogWarning(message);
}

void GameDebug::LogError(std::string_view message) {
    if (DebugActive()) engine::LogError(message);
}

void GameDebug::LogErrorAndThrow(std::string_view message) {
    if (!DebugActive()) return;
    // Logged before the throw, so the message is there even if a caller catches the error.
    engine::LogError(message);
    throw Error(std::string(message));
}

}  // namespace Vellmoor
