/*
 * Packer first reads the content folder, apart from its tables, into memory, sorted into bundles
 * by BundleOf() and keyed by PathKeyOf(), and then looks for the bundles that each one refers to.
 * Write() adds the index, writes the bundles in parallel, removes bundles left from earlier builds
 * and lists the checksums last. That order matters: the index needs the finished references, and
 * the checksums need the finished files.
 */
#include "content/bundles/pack_bundles.h"

#include <future>

#include "content/bundles/path_keys.h"
#include "engine/platform/files.h"
#include "env/kt_engine_env.h"
#include "resource/bundles/packed_assets.h"
#include "resource/paths/con_str.h"
#include "util/common/string_ext_files.h"
#include "util/pack/digests.h"

namespace Vellmoor {

namespace {

using Names = std::set<std::string>;

using Assets = std::map<std::string, std::string>;

// Nothing where there is none, or half of one.
std::unique_ptr<AssetBundle> OpenBundle(const std::string& file) {
    try {
        return std::make_unique<AssetBundle>(file);
    } catch (const std::exception&) {
        return nullptr;
    }
}

bool Holds(const std::string& file, const Assets& assets) {
    auto bundle = OpenBundle(file);
    // With equal counts, finding each asset unchanged also rules out extra ones in the file.
    return bundle && bundle->Assets().size() == assets.size() &&
           std::all_of(assets.begin(), assets.end(),
                       [&](const auto& asset) { return bundle->Read(asset.first) == asset.second; });
}

class Packer {
  public:
    explicit Packer(const std::string& folder) {
        for (const auto& file : engine::ListFiles(folder)) {
            if (file.starts_with("tables/")) continue;  // packed in a way of their own
            std::string key = PathKeyOf(file);
            // emplace() leaves an existing entry alone and tells so: "Effects/a.xml" and
            // "Effects/a.prefab" both ask for "Assets/Effects/a.prefab".
            bool isNew = bundles_[BundleOf(key)].emplace(key, *engine::ReadFile(folder + "/" + file)).second;
            if (!isNew) throw Error(file + ": another file, too, is asked for as " + key);
        }
        // Only now, since FindNeeds() looks up whether the other bundle exists.
        for (const auto& [name, assets] : bundles_) FindNeeds(name);
    }

    void Write(const std::string& folder) {
        AddIndex();
        std::vector<std::future<void>> written;
        for (const auto& [name, assets] : bundles_) {
            // bundles_ doesn't change while the threads run, so they may refer to its entries; the
            // path is a copy of their own.
            written.push_back(std::async(std::launch::async,
                                         [&, file = folder + "/" + name] { WriteBundle(file, assets); }));
        }
        // Waits for each thread and rethrows its error, so nothing is removed or listed after a
        // failed write.
        for (auto& bundle : written) bundle.get();
        for (const auto& file : engine::ListFiles(folder)) {
            // Only what opens as a bundle is removed; other files in the folder stay.
            if (!bundles_.contains(file) && OpenBundle(folder + "/" + file))
                engine::RemoveFile(folder + "/" + file);
        }
        engine::WriteFile(folder + "/ABMD5.txt", ChecksumsOf(folder));
    }

  private:
    // To compress them is most of the work, and most builds change a table. The index is always new: it tells
    // when all was packed.
    static void WriteBundle(const std::string& file, const Assets& assets) {
        if (file.ends_with(KTEngineEnv::ResourceABIndexABName) || !Holds(file, assets))
            WriteAssetBundle(file, assets);
    }

    // By them a game sees which files of a patch it has already. The built-in ones are open before any patch.
    static std::string ChecksumsOf(const std::string& folder) {
        std::string lines;
        for (const auto& file : engine::ListFiles(folder)) {
            if (file == BuiltInBundleName || file == "ABMD5.txt") continue;
            lines +=
                file + "/" + MD5Utils::InCapitals(MD5Utils::GetMD5WithFilePath(folder + "/" + file)) + "\n";
        }
        return lines;
    }

    // The bundles whose assets are named somewhere in this one's.
    void FindNeeds(const std::string& bundle) {
        for (const auto& [key, text] : bundles_[bundle]) {
            if (!key.ends_with(".prefab") && !key.ends_with(".asset") && !key.ends_with(".xml")) continue;
            for (size_t at = 0; (at = text.find("Assets/", at)) != std::string::npos; ++at) {
                // Cuts at the quote, bracket or other sign that ends a path, or at the end of the
                // text. In "Assets/Effects/a.png#x" the part from "#" on is dropped.
                std::string needed = text.substr(at, text.find_first_of("\"'<>|#\n", at) - at);
                // An asset without an index entry counts as at home, and so adds no need.
                std::string home = IsIndexedAsset(needed) ? BundleOf(needed) : bundle;
                if (home != bundle && bundles_.contains(home)) needs_[bundle].insert(home);
            }
        }
    }

    // Those that others need come before these.
    void AddNeeds(const std::string& bundle, Names& seen, std::vector<std::string>& order) const {
        auto needs = needs_.find(bundle);
        if (needs == needs_.end()) return;
        for (const auto& needed : needs->second) {
            // Marked before going deeper, so bundles that need each other end the recursion. When
            // a needs b and b needs c, the order for a is c, b.
            if (!seen.insert(needed).second) continue;
            AddNeeds(needed, seen, order);
            order.push_back(needed);
        }
    }

    void AddIndex() {
        ResourceIndex index;
        for (const auto& [name, assets] : bundles_) {
            Names seen{name};
            std::vector<std::string> needed;
            AddNeeds(name, seen, needed);
            for (const auto& [key, bytes] : assets) index.Add(key, name, needed);
            // Folders of the dictionary get an entry under their own path as well, unless an asset
            // already has that key.
            for (const auto& folder : ConStr::ABFolderDict()) {
                bool isPacked = BundleOf(folder.source) == name && !assets.contains(folder.source);
                if (isPacked) index.Add(folder.source, name, needed);
            }
        }
        bundles_[KTEngineEnv::ResourceABIndexABName][KTEngineEnv::ResourceABIndexFile] = index.Write();
    }

    std::map<std::string, Assets> bundles_;
    std::map<std::string, Names> needs_;
};

}  // namespace

void PackBundles(const std::string& contentFolder, const std::string& packedFolder) {
    Packer(contentFolder).Write(packedFolder);
}

}  // namespace Vellmoor
