#include "resource/bundles/packed_assets.h"

#include "base/process_wide.h"
#include "engine/platform/files.h"

namespace Vellmoor {

namespace {

struct BuiltIn {
    AssetBundle bundle{engine::PackedFolder() + "/" + BuiltInBundleName};
};

}  // namespace

bool IsIndexedAsset(std::string_view pathKey) {
    constexpr std::string_view folders[] = {"Assets/BuildSource/", "Assets/3D/", "Assets/Effects/"};
    return std::any_of(std::begin(folders), std::end(folders),
                       [&](std::string_view folder) { return pathKey.starts_with(folder); });
}

AssetBundle& BuiltInAssets() {
    return ProcessWide<BuiltIn>().bundle;
}

bool PackedAssets::Read(std::string_view key, std::string& bytes) {
    if (IsIndexedAsset(key)) return manager_.ReadAsset(std::string(key), bytes);
    auto read = BuiltInAssets().Read(key);
    if (read) bytes = *std::move(read);
    return read.has_value();
}

}  // namespace Vellmoor
