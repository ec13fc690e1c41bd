/*
 * Joins the two log switches: one is handed on to GameDebug, the other ties a listener on the
 * engine's log to the file of this run.
 */
#include "log/game_log.h"

#include "base/process_wide.h"
#include "log/game_debug.h"
#include "log/game_file_log_out_put.h"

namespace Vellmoor {

GameLog& GameLog::Instance() {
    return ProcessWide<GameLog>();
}

GameLog::GameLog() = default;
GameLog::~GameLog() = default;

bool GameLog::EnableDebug() const {
    return GameDebug::DebugActive();
}
void GameLog::SetEnableDebug(bool enable) {
    GameDebug::SetDebugActive(enable);
}

void GameLog::SetEnableOutputFile(bool enable) {
    if (enable == EnableOutputFile()) return;
    // Only the listener goes. The file stays open, so switching on again continues it.
    if (!enable) return listener_.reset();
    // A full disk is no reason not to play.
    engine::Guarded("GameLog", [this] {
        // If the file can't be begun, no listener is made either, and EnableOutputFile stays
        // false.
        if (!file_) file_ = std::make_unique<GameFileLogOutPut>();
        listener_ = std::make_unique<engine::LogListener>([this](const auto& line) { file_->Log(line); });
    });
}

void GameLog::Assert(bool condition, std::string_view info) {
    if (!condition) GameDebug::LogError(info);
}

void GameLog::Close() {
    // First the listener, which writes to the file; then the file, whose end waits for its writer.
    listener_.reset();
    file_.reset();
}

}  // namespace Vellmoor
