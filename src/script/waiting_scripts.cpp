// Lines that begin something, such as a dialogue, and are waited for. Each waits for its own.
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/game_script_system.h"

namespace Vellmoor {

namespace {

// Checks twice a second, so the caller goes on up to about half a second after the work has ended.
// Work that isn't running causes no wait at all.
engine::Routine EndOf(engine::RoutineHandle work) {
    while (work.IsRunning()) {
        GameDebug::Log("脚本流程解释正在等待继续信号");
        co_await engine::Seconds(0.5f);
    }
}

}  // namespace

GameScriptSystem::Result GameScriptSystem::ExecuteGameScriptProgress(std::string_view line, Mode mode) {
    // The line is copied into a string because the routine can outlive the text behind the view.
    engine::StartRoutine(*this, working_, ExcuteGameScriptProgress(std::string(line), mode));
    return current_;
}

GameScriptSystem::Result GameScriptSystem::ExecuteGameScriptCollectionProgress(
    const std::vector<std::string>& lines, Mode mode) {
    engine::StartRoutine(*this, working_, ExcuteGameScriptCollectionProgress(lines, mode));
    return current_;
}

// Parameters are taken by value, as a coroutine would keep only the reference and not the text.
engine::Routine GameScriptSystem::ExcuteGameScriptProgress(std::string line, Mode mode) {
    if (ExcuteGameScript(line, mode)) co_return co_await EndOf(current_->work);
    GameDebug::LogError("脚本出错!脚本运行失败：" + line);
}

engine::Routine GameScriptSystem::ExcuteGameScriptCollectionProgress(std::vector<std::string> lines,
                                                                     Mode mode) {
    for (size_t i = 0; i < lines.size(); ++i) {
        // The first failure ends the collection. The index in the log counts from zero, so the
        // third line is reported as 2.
        if (!ExcuteGameScript(lines[i], mode)) {
            GameDebug::LogError("脚本集运行出错：第" + std::to_string(i) + "行脚本运行失败：" + lines[i]);
            co_return;
        }
        // The next line starts only after the work of this one is over.
        co_await EndOf(current_->work);
    }
}

}  // namespace Vellmoor
