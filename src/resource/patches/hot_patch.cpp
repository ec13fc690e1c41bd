#include "resource/patches/hot_patch.h"

#include "base/process_wide.h"
#include "engine/platform/files.h"
#include "env/kt_engine_env.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {

namespace {

struct CurrentPatches {
    Shared<Patches> list;
};

}  // namespace

void HotPatch::ColdInit(const GameVersionInfo& version) {
    ProcessWide<CurrentPatches>().list = version.patches;
}

bool HotPatch::ExistInPatchConfig(const std::string& file) {
    const auto& list = ProcessWide<CurrentPatches>().list;
    return list && list->ContainsFile(file);
}

std::optional<std::string> HotPatch::TryGetFilePathInPatch(const std::string& file) {
    const auto& list = ProcessWide<CurrentPatches>().list;
    const Patch* patch = list ? list->Find(file) : nullptr;
    if (patch == nullptr) return std::nullopt;
    std::string path = KTEngineEnv::InHotPatchFolder(file);
    bool isWhole = StringExt::ExistsAsFile(path) && engine::ReadFile(path + ".md5") == patch->md5;
    return isWhole ? std::optional(path) : std::nullopt;
}

std::string HotPatch::GetABFilePath(const std::string& file) {
    auto patched = TryGetFilePathInPatch(file);
    return patched ? *patched : KTEngineEnv::InStreamingAssetsFolder(file);
}

}  // namespace Vellmoor
