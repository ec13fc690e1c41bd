#include "log/jotwell/layout_renderers.h"

#include <filesystem>

#include "base/format.h"
#include "base/process_wide.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"

namespace Vellmoor {

namespace fs = std::filesystem;

namespace {

struct LogFolder {
    std::string path = engine::DataFolder() + "/Jotwell";

    LogFolder() {
        fs::create_directories(path);
        engine::Log(Format("Jotwell的日志目录：[{0}]", {path}));
    }
};

}  // namespace

std::string LogPathLayoutRendererOV::LogPath() {
    return ProcessWide<LogFolder>().path;
}

void LogPathLayoutRendererOV::ClearLogFile(TimeSpan keepTS) {
    const auto expired = fs::file_time_type::clock::now() - keepTS;
    int deleted = 0, left = 0;
    try {
        for (const auto& entry : fs::directory_iterator(LogPath())) {
            if (entry.path().extension() != ".log") continue;
            std::error_code cannotDelete;
            bool isDeleted = entry.last_write_time() < expired && fs::remove(entry.path(), cannotDelete);
            ++(isDeleted ? deleted : left);
        }
    } catch (const std::exception&) {
        engine::LogError("删除过期日志文件失败。");
    }
    if (deleted > 0) engine::Log(Format("删除了 {0} 个过期， 还有 {1} 个日志文件。", {deleted, left}));
}

}  // namespace Vellmoor
