/*
 * Decides for a packed file whether its downloaded version counts, and cleans the folder of
 * downloads. ColdInit stores the running version's list for the whole process; until then the
 * lookups find no patch and GetABFilePath gives the file that the game came with. The cleaning and
 * the checksum report start from what lies in the folder, not from the list.
 */
#include "resource/patches/hot_patch.h"

#include <filesystem>

#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/platform/files.h"
#include "env/kt_engine_env.h"
#include "log/kt_log_manager.h"
#include "util/common/string_ext_files.h"
#include "util/json/kt_mini_json_extensions.h"
#include "util/pack/digests.h"

namespace Vellmoor {

namespace fs = std::filesystem;

namespace {

const LazyLogger logger("HotPatch");

constexpr std::string_view checksumEnding = ".md5", platformSuffix = "_linux";

struct CurrentPatches {
    Shared<Patches> list;
};

fs::path Folder() {
    return KTEngineEnv::InHotPatchFolder("");
}

// Those that lie directly in the folder.
std::vector<std::string> InstalledFiles() {
    std::vector<std::string> names;
    // Raises an error when the folder doesn't exist, so callers check for it first. The names are
    // collected before anything is deleted, since changing a folder during the walk makes its
    // result uncertain.
    for (const auto& entry : fs::directory_iterator(Folder())) {
        if (entry.is_regular_file()) names.push_back(entry.path().filename());
    }
    return names;
}

bool IsChecksumFile(std::string_view name) {
    return ToLower(name).ends_with(checksumEnding);
}

// One that can't be deleted must not keep the player from his game.
bool Delete(const std::string& name) {
    std::error_code error;
    // remove gives false without an error when there was no such file; that counts as done.
    if (fs::remove(Folder() / name, error) || !error) return true;
    logger->Warn("无法删除热更文件 [{0}]：{1}", {name, error.message()});
    return false;
}

}  // namespace

void HotPatch::ColdInit(const GameVersionInfo& version) {
    // The list may be null; the lookups take that as a version without patches.
    ProcessWide<CurrentPatches>().list = version.patches;
}

bool HotPatch::ExistInPatchConfig(const std::string& file) {
    const auto& list = ProcessWide<CurrentPatches>().list;
    return list && list->ContainsFile(file);
}

std::optional<std::string> HotPatch::TryGetFilePathInPatch(const std::string& file) {
    const auto& list = ProcessWide<CurrentPatches>().list;
    const Patch* patch = list ? list->Find(file) : nullptr;
    if (patch == nullptr || !IsPatchName(file)) return std::nullopt;
    std::string path = KTEngineEnv::InHotPatchFolder(file);
    // Compares the text of the checksum file with the list, to the letter; the patched file itself
    // is not hashed here. When the list moves on to a new checksum, an older download stops
    // counting. A missing checksum file equals no text.
    bool isWhole = StringExt::ExistsAsFile(path) && engine::ReadFile(path + ".md5") == patch->md5;
    return isWhole ? std::optional(path) : std::nullopt;
}

std::string HotPatch::GetABFilePath(const std::string& file) {
    auto patched = TryGetFilePathInPatch(file);
    return patched ? *patched : KTEngineEnv::InStreamingAssetsFolder(file);
}

bool HotPatch::IsPatchName(std::string_view name) {
    bool isFolder = name.empty() || name == "." || name == "..";
    // The length 4 is given so that the zero character at the end belongs to the set; without it
    // the text would stop before it. The colon refuses names such as "c:ui.bundle".
    bool hasSeparator = name.find_first_of(std::string_view("/\\:\0", 4)) != name.npos;
    return !isFolder && !hasSeparator && !IsChecksumFile(name);
}

void HotPatch::ClearAllHotPatchFiles(const std::string& reason) {
    logger->Warn("应用删除所有热更文件: 原因[{0}]", {reason});
    for (const auto& path : StringExt::SafeClearDirectory(Folder()))
        logger->Warn("无法删除热更文件 [{0}]", {path});
}

void HotPatch::DelThisPatch(const std::string& file) {
    if (!IsPatchName(file)) return;
    Delete(file + std::string(checksumEnding));  // first: without it the other counts for nothing
    Delete(file);
}

void HotPatch::DeleteAllWastePatches(const Patches& patches) {
    if (!fs::is_directory(Folder())) {
        logger->Warn("本机尚未有热更目录，跳过清理热更垃圾。");
        return;
    }
    const auto& current = ProcessWide<CurrentPatches>().list;
    // The running version's list decides whether everything goes; the list that was passed in
    // decides below what is kept.
    if (!current || current->files.empty()) return ClearAllHotPatchFiles("服务端当前没有热更");

    std::set<std::string> kept;
    for (const auto& patch : patches.files) {
        // Both sides are lowered before they are compared: a patch "UI.bundle" keeps "ui.bundle"
        // and "ui.bundle.md5", however the files are written on disk.
        kept.insert(ToLower(patch.name));
        kept.insert(ToLower(patch.name).append(checksumEnding));
    }
    int deleted = 0;
    for (const auto& name : InstalledFiles()) {
        if (!kept.contains(ToLower(name)) && Delete(name)) ++deleted;
    }
    // The folder is read again, so files that couldn't be deleted are counted as left.
    auto left = InstalledFiles();
    std::erase_if(left, IsChecksumFile);
    logger->Info("清理无效的AB包 [{0}]个，还剩下 [{1}]个。", {deleted, left.size()});
}

std::string HotPatch::GetHotPatchFileMd5DictJson() {
    JsonTable checksums;
    // Without the folder the table stays empty.
    if (fs::is_directory(Folder())) {
        for (const auto& name : InstalledFiles()) {
            if (IsChecksumFile(name)) continue;
            // Hashed from the file's bytes, not copied from its checksum file, and done for files
            // that the list doesn't name too.
            checksums.Set(name + std::string(platformSuffix), MD5Utils::GetMD5WithFilePath(Folder() / name));
        }
    }
    return KTMiniJsonExtensions::toJson(checksums);
}

}  // namespace Vellmoor
