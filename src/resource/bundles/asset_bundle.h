// A file of many assets, each under its path key. To open it reads only the list at its start; an asset's
// bytes are read when someone asks for them, so a large bundle costs no more than a small one.
#pragma once

#include <fstream>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/fields.h"

namespace Vellmoor {

struct BundledAsset {
    FIELD(Text, name);
    FIELD(int64_t, place);  // behind the list
    FIELD(int64_t, size);
    FIELD(int64_t, unpackedSize);  // 0: it lies there as it is
};

class AssetBundle {
  public:
    // Raises an error where there is no such file, or where it is no whole bundle.
    explicit AssetBundle(const std::string& file);

    bool Has(std::string_view name) const { return Find(name) != nullptr; }
    // Nothing when there is no asset of that name.
    std::optional<std::string> Read(std::string_view name);
    const std::vector<BundledAsset>& Assets() const { return assets_; }  // sorted by name

  private:
    const BundledAsset* Find(std::string_view name) const;

    std::ifstream file_;
    int64_t dataStart_ = 0;
    std::vector<BundledAsset> assets_;
};

using AssetBundleRef = std::shared_ptr<AssetBundle>;

// Packs what gets smaller by it.
void WriteAssetBundle(const std::string& file, const std::map<std::string, std::string>& assets);

}  // namespace Vellmoor
