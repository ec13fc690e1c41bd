/*
 * Hands out the bytes of assets by key from one shared source, which is the package folder unless
 * SetAssetSource has put another in its place.
 */
#include "base/process_wide.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/files.h"

namespace Vellmoor::engine {

namespace {

class PackageSource : public AssetSource {
  public:
    bool Read(std::string_view key, std::string& bytes) override {
        constexpr std::string_view root = "Assets/";
        // "Assets/a/b.png" is read as "a/b.png" in the package folder. Two dots anywhere refuse
        // the key, even within a name.
        if (!key.starts_with(root) || key.find("..") != std::string_view::npos) return false;
        auto read = ReadFile(PackageFolder() + "/" + std::string(key.substr(root.size())));
        if (read) bytes = std::move(*read);
        return read.has_value();
    }
};

struct Source {
    std::unique_ptr<AssetSource> current = std::make_unique<PackageSource>();
};

}  // namespace

void SetAssetSource(std::unique_ptr<AssetSource> source) {
    // Null brings the package folder back.
    ProcessWide<Source>().current = source ? std::move(source) : std::make_unique<PackageSource>();
}

AssetSource& Assets() {
    return *ProcessWide<Source>().current;
}

}  // namespace Vellmoor::engine
