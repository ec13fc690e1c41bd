/*
 * Builds paths in the game's folders and reads small files from its package. A read gives an
 * optional, from which the public calls make a flag, a text or a default. ColdBind joins the flags
 * into one process-wide message, so it has to run before DevelopMsg has anything to tell.
 */
#include "env/kt_engine_env.h"

#include "base/process_wide.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/files.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {

namespace {

struct SpecialBuild {
    std::string message;
};

std::string EasySub(const std::string& folder, std::string_view file) {
    // Only one leading separator goes: "/a.txt" in "data" gives "data/a.txt", but "//a.txt" gives
    // "data//a.txt".
    if (file.starts_with('/') || file.starts_with('\\')) file.remove_prefix(1);
    return folder + "/" + std::string(file);
}

std::optional<std::string> ReadBuiltIn(std::string_view name) {
    std::string text;
    bool isThere = engine::Assets().Read("Assets/KTFrameWork/" + std::string(name), text);
    // A file that is there but empty still gives a value, so a flag needs no content.
    return isThere ? std::optional(text) : std::nullopt;
}

std::optional<std::string> ReadRuntimeConfig(std::string_view key) {
    return ReadBuiltIn("RuntimeConfig/" + std::string(key));
}

}  // namespace

std::string KTEngineEnv::InPersistentDataFolder(std::string_view file) {
    return EasySub(engine::DataFolder(), file);
}
std::string KTEngineEnv::InStreamingAssetsFolder(std::string_view file) {
    return EasySub(engine::PackedFolder(), file);
}
std::string KTEngineEnv::InHotPatchFolder(std::string_view file) {
    return StringExt::StandardSub(InPersistentDataFolder("brindlcove_hotpatch"), file);
}

std::string KTEngineEnv::CurrentBuildSysInfo() {
    return ReadBuiltIn("lastbuildsysinfo").value_or("NA");
}
std::string KTEngineEnv::CurrentBuildMMDD() {
    auto info = CurrentBuildSysInfo();
    // Takes what follows the last blank: "build 0412" gives "0412". Without a blank, rfind gives
    // npos, and npos + 1 wraps to 0, so "NA" comes back whole.
    return info.substr(info.rfind(' ') + 1);
}

bool KTEngineEnv::IsRuntimeConfig(std::string_view key) {
    return ReadRuntimeConfig(key).has_value();
}
std::string KTEngineEnv::GetRuntimeConfig(std::string_view key) {
    return ReadRuntimeConfig(key).value_or("");
}

const std::string& KTEngineEnv::DevelopMsg() {
    return ProcessWide<SpecialBuild>().message;
}

void KTEngineEnv::ColdBind() {
    std::vector<std::string> parts;
    auto watermark = GetRuntimeConfig("watermark");
    if (StringExt::Visible(watermark)) parts.push_back(watermark);
    if (IsRuntimeConfig("development_build")) parts.push_back("调试");
    // Disabled wins: with both flags present, only the first is named.
    if (IsRuntimeConfig("hotpatch_disabled")) {
        parts.push_back("禁用热更");
    } else if (IsRuntimeConfig("hotpatch_test_in_app")) {
        parts.push_back("测试热更");
    }
    // Assigned, not appended, so a second call does not double the words.
    ProcessWide<SpecialBuild>().message = StringExt::JoinC(parts, "|");
}

}  // namespace Vellmoor
