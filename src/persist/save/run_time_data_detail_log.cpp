#include "persist/save/run_time_data_detail_log.h"

#include <filesystem>
#include <fstream>

#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/platform/files.h"
#include "log/kt_log_manager.h"
#include "persist/save/save_diagnostics.h"
#include "util/json/mini_json_g.h"

namespace Vellmoor {

namespace {

struct ThisStart {
    std::string folder, prefix;
    bool hasFailed = false;
};

ThisStart& Current() {
    return ProcessWide<ThisStart>();
}

std::string Readable(const JsonTable& data) {
    return MiniJSONGExtensions::DecodeFromMiniJsonOutput(MiniJSONV2::jsonEncode(data, true), false);
}

void Append(const std::string& name, const std::string& title, const std::string& text) {
    std::ofstream file(RunTimeDataDetailLog::GetFileInDataPath(name), std::ios::app);
    std::string line(10, '_');
    file << '\n'
         << line << engine::TheClock().Now().ToText("HH:mm:ss.fff") << line << title << line << '\n'
         << text << '\n';
    file.close();
    if (!file) throw engine::FileError("无法写入 " + RunTimeDataDetailLog::GetFileInDataPath(name));
}

using Count = std::pair<std::string, int>;

std::string Lines(const std::vector<Count>& counts) {
    std::string lines;
    for (const auto& [name, count] : counts) lines += Format("{0} : [{1}]\n", {name, count});
    return lines;
}

// Save names are "Class:id".
std::vector<Count> CountByClass(const JsonTable& data) {
    std::map<std::string, int> counts;
    for (const auto& [key, value] : data) {
        auto colon = key.find(':');
        if (colon != key.npos && colon > 0) ++counts[std::string(key.substr(0, colon))];
    }
    return {counts.begin(), counts.end()};
}

void WriteSummary(const std::string& title, const JsonTable& data) {
    auto counts = CountByClass(data);
    Append("sum.txt", title + " [按照类名排序] ", Lines(counts));
    std::ranges::sort(counts, [](const Count& a, const Count& b) {
        return std::pair(-a.second, a.first) < std::pair(-b.second, b.first);
    });
    Append("sum.txt", title + " [按照个数排序] ", Lines(counts));
}

// A diagnosis must not end the load or the submit that it looks at. On a full disk each of them would fail.
void WithoutHarm(const std::function<void()>& write) {
    try {
        write();
    } catch (...) {
        if (std::exchange(Current().hasFailed, true)) return;
        KTLogManager::GetLogger("Booter")->Error(std::current_exception(), "RuntimeDataLog 写入失败");
    }
}

void NoteLoad(const std::string& memo, Saveable& root, const JsonTable& rest,
              const std::vector<std::string>& warnings) {
    auto title = Format("{0}加载后剩余的数据，共 [{1}]个。", {memo, rest.Count()});
    RunTimeDataDetailLog::SaveRuntimeData(title, rest, &root, warnings);
}

void NoteSubmit(int, int, const JsonTable& submit, const std::vector<std::string>& log) {
    auto title = Saveable::DebugFacade::GetSubmitStatics();
    RunTimeDataDetailLog::SaveRuntimeData(title, submit, nullptr, {});
    if (!log.empty()) WithoutHarm([&] { Append("submitLog.txt", title, Join(log, "\n")); });
}

}  // namespace

void RunTimeDataDetailLog::ColdBind() {
    std::error_code unreachable;
    if (!std::filesystem::exists(marker, unreachable)) return;
    KTLogManager::GetLogger("Booter")->Info("★★★★★★★★启动RuntimeDataLog★★★★★★★★ [{0}]",
                                            {engine::DataFolder()});
    Init(engine::DataFolder() + "/Debug");
}

void RunTimeDataDetailLog::Init(const std::string& dataPath) {
    Current() = {dataPath, engine::TheClock().Now().ToText("MMdd-HHmm.ss-")};
    WithoutHarm([&] { std::filesystem::create_directories(dataPath); });
    KTLogManager::GetLogger("Booter")->Warn(
        "详细的RuntimeData提交信息被记录在[data/debug]。如果想要关闭，请删除 "
        "[data/KTConfigTable/runtimedatalog] 文件。");
    auto& hooks = Saveable::DebugFacade::GetHooks();
    hooks.CreateSeqDebugFile = GetFileInDataPath("newSeq.txt");
    hooks.ServerDataAfterLoad = &NoteLoad;
    hooks.SubmitRuntimeAction = &NoteSubmit;
    Saveable::DebugFacade::EnableSubmitLog(&Readable);
}

std::string RunTimeDataDetailLog::DataPath() {
    return Current().folder;
}

std::string RunTimeDataDetailLog::GetFileInDataPath(const std::string& name) {
    return Current().folder + "/" + Current().prefix + name;
}

void RunTimeDataDetailLog::SaveRuntimeData(const std::string& title, const JsonTable& data, Saveable* root,
                                           const std::vector<std::string>& warnings) {
    WithoutHarm([&] {
        if (!warnings.empty()) Append("waning.txt", title, Join(warnings, "\n"));
        WriteSummary(title, data);
        Append("data.txt", title, Readable(data));
        if (root == nullptr) return;
        auto timer = Saveable::DebugFacade::TimeOf("GenRuntimeDataTreeFile");
        KTLogManager::GetLogger("Booter")->Info("将RuntimeData结构化存储为 [{0}]",
                                                {GetFileInDataPath("dataEx.txt")});
        Append("dataEx.txt", title + "结构化的输出", Saveable::DebugFacade::Dump(*root));
    });
}

}  // namespace Vellmoor
