/*
 * Sends a read to one of two places by its key: the indexed folders go to the manager, the rest to
 * the built-in bundle, where a short key is first matched to a full asset name.
 */
#include "resource/bundles/packed_assets.h"

#include "base/process_wide.h"
#include "env/kt_engine_env.h"

namespace Vellmoor {

namespace {

struct BuiltIn {
    AssetBundle bundle{KTEngineEnv::InStreamingAssetsFolder(BuiltInBundleName)};
};

constexpr std::string_view assetsFolder = "Assets/";

// The name of the built-in asset that lies there, or an empty one.
std::string_view FindBuiltIn(std::string_view place) {
    // The dot closes the name: "UI/Start" finds "Assets/UI/Start.png" but not
    // "Assets/UI/StartPanel.png". If two extensions fit, the first in the bundle's list wins.
    std::string beginning = std::string(assetsFolder) + std::string(place) + ".";
    const auto& all = BuiltInAssets().Assets();
    auto found = std::find_if(all.begin(), all.end(),
                              [&](const BundledAsset& asset) { return asset.name.starts_with(beginning); });
    return found == all.end() ? std::string_view() : std::string_view(found->name);
}

}  // namespace

bool IsIndexedAsset(std::string_view pathKey) {
    // The slash at the end keeps "Assets/3DModels/a" out. Case counts.
    constexpr std::string_view folders[] = {"Assets/BuildSource/", "Assets/3D/", "Assets/Effects/"};
    return std::any_of(std::begin(folders), std::end(folders),
                       [&](std::string_view folder) { return pathKey.starts_with(folder); });
}

AssetBundle& BuiltInAssets() {
    return ProcessWide<BuiltIn>().bundle;
}

bool PackedAssets::Read(std::string_view key, std::string& bytes) {
    if (IsIndexedAsset(key)) return manager_.ReadAsset(std::string(key), bytes);
    auto read = BuiltInAssets().Read(key.starts_with(assetsFolder) ? key : FindBuiltIn(key));
    // When a built-in asset is not found, the caller's bytes stay as they were.
    if (read) bytes = *std::move(read);
    return read.has_value();
}

}  // namespace Vellmoor
