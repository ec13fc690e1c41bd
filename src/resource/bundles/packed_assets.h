// What the engine itself reads, it reads from the game's packed files through this. The theme, the pictures
// and the windows of the start are built in: they lie in a bundle of their own and need no index.
#pragma once

#include <string_view>

#include "engine/pictures/sprite.h"
#include "resource/bundles/asset_bundle_manager.h"

namespace Vellmoor {

// The index knows the assets of these folders; all others are built in.
bool IsIndexedAsset(std::string_view pathKey);

inline constexpr const char* BuiltInBundleName = "builtin.bundle";
AssetBundle& BuiltInAssets();

// A key without "Assets/" means a built-in asset, whatever its extension: "UIPrefabs/UIStartLoadingPanel".
class PackedAssets final : public engine::AssetSource {
  public:
    explicit PackedAssets(AssetBundleManager& manager) : manager_(manager) {}
    bool Read(std::string_view key, std::string& bytes) override;

  private:
    AssetBundleManager& manager_;
};

}  // namespace Vellmoor
