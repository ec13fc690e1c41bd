/*
 * Answers the game's requests for assets and templates through one process-wide bundle manager,
 * and opens single bundle files past it. Loads go to the built-in manager, while path checks, the
 * cold check, dumps and the unloading of bundles go to a development manager once one is set.
 * Single files are opened afresh for each call and belong to whoever holds the returned reference.
 * Unloading treats pools and bundles together, in an order that must be kept.
 */
#include "resource/resource_loader.h"

#include "base/process_wide.h"
#include "base/utf8.h"
#include "resource/bundles/packed_assets.h"
#include "resource/patches/hot_patch.h"
#include "resource/pools/pool_root.h"
#include "resource/resource_logs.h"
#include "util/common/exe_timer.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {

namespace {

// Holds both managers side by side; forDevelopment stays null until SetAssetBundleManagerDevOnly
// fills it.
struct Installed {
    AssetBundleManager manager;
    std::unique_ptr<IAssetBundleManager> forDevelopment;

    // Callers ask again each time instead of keeping the reference, since it dangles once the
    // development manager is replaced.
    IAssetBundleManager& Bundles() {
        if (forDevelopment) return *forDevelopment;
        return manager;
    }
};

Installed& TheInstalled() {
    return ProcessWide<Installed>();
}

}  // namespace

// Gives the built-in manager even while a development one is set, so setting one changes the
// answer of ExistPath but not the source of LoadAsset.
AssetBundleManager& ResourceLoader::AssetLoader() {
    return TheInstalled().manager;
}

void ResourceLoader::UsePackedFiles() {
    // Runs before the switch below: if it raises an error, the engine still has its former asset
    // source.
    BuiltInAssets();  // without them there is no game
    engine::SetAssetSource(std::make_unique<PackedAssets>(AssetLoader()));
}

void ResourceLoader::SetAssetBundleManagerDevOnly(std::unique_ptr<IAssetBundleManager> manager) {
    // Takes ownership and destroys the manager set before; null brings the built-in one back into
    // use.
    TheInstalled().forDevelopment = std::move(manager);
}

// --- Assets and templates ---

AssetType::Asset ResourceLoader::LoadAsset(const AssetType& type, const std::string& path) {
    return AssetLoader().LoadAsset(type, path);
}
std::vector<AssetType::Asset> ResourceLoader::LoadAllAsset(const AssetType& type, const std::string& path) {
    return AssetLoader().LoadAllAsset(type, path);
}

std::vector<engine::SpriteRef> ResourceLoader::LoadAssetSubAstSprite(const std::string& path,
                                                                     const std::string& name) {
    return AssetLoader().LoadAssetSubAstSprite(path, name);
}

std::optional<std::string> ResourceLoader::LoadBinary(const std::string& path) {
    auto asset = LoadAsset<TextAsset>(path);
    // A missing asset gives nullopt, but one with empty text gives an empty string, so test the
    // optional and not the text.
    return asset ? std::optional(asset->text) : std::nullopt;
}

bool ResourceLoader::ExistPath(const std::string& path) {
    return TheInstalled().Bundles().ContainsPathKey(path);
}
bool ResourceLoader::IsCold() {
    return TheInstalled().Bundles().IsCold();
}

engine::Handle<engine::Node> ResourceLoader::LoadTemplateCached(const std::string& path) {
    return AssetLoader().LoadTemplateCached(path);
}
engine::Routine ResourceLoader::LoadTemplateCachedAsync(std::string path, TemplateCallback callback) {
    return AssetLoader().LoadTemplateCachedAsync(std::move(path), std::move(callback));
}
void ResourceLoader::LoadTemplateCachedAsyncQuick(const std::string& path, TemplateCallback callback) {
    AssetLoader().LoadTemplateCachedAsyncQuick(path, std::move(callback));
}

// --- Single bundle files ---

AssetBundleRef ResourceLoader::LoadFromHotpatchingFile(const std::string& bundle) {
    ABLogger->Info("AB [{0}] 被废止Loading...", {bundle});
    try {
        // The file is looked up in lower case, while the logs keep the caller's spelling. Failure
        // to open arrives as an exception, which becomes null below, so every caller has to test
        // the result.
        auto opened = std::make_shared<AssetBundle>(HotPatch::GetABFilePath(ToLower(bundle)));
        ABLogger->Info("AB [{0}] 被废止 Loaded.", {bundle});
        return opened;
    } catch (const std::exception&) {
        ABLogger->Error(std::current_exception(), "AB [{0}] 被废止 Load Failed. ", {bundle});
        return nullptr;
    }
}

Text ResourceLoader::LoadAssetbundleText(const std::string& bundle, const std::string& asset) {
    auto opened = LoadFromHotpatchingFile(bundle);
    if (!opened) return {};
    // With bundle "story" and no asset name, this finds an asset called "story", or one whose name
    // without its extension is "story". The first match wins.
    const std::string& wanted = asset.empty() ? bundle : asset;
    for (const auto& one : opened->Assets()) {
        if (one.name == wanted || StringExt::NameWithoutExt(one.name) == wanted)
            return *opened->Read(one.name);
    }
    return {};
}

std::vector<AssetType::Asset> ResourceLoader::LoadAllResourceCombineAssetBundle(const AssetType& type,
                                                                                const std::string& folder,
                                                                                const std::string& bundle) {
    std::vector<AssetType::Asset> all;
    // Names without extension, shared by both passes below; this is what lets an asset of the
    // bundle hide a built-in one.
    std::set<std::string> names;
    auto add = [&](AssetBundle& from, std::string_view prefix) {
        for (const auto& asset : from.Assets()) {
            if (!asset.name.starts_with(prefix)) continue;
            auto found = type.read(asset.name, from);
            // The emptiness test must come first. Otherwise a text "icon.txt" would claim the name
            // "icon" while sprites are collected, and "icon.png" would then be dropped.
            if (found.empty() || !names.insert(StringExt::NameWithoutExt(asset.name)).second) continue;
            all.insert(all.end(), found.begin(), found.end());
        }
    };
    // The bundle goes first so that its assets win over built-in ones of the same name. If it
    // can't be opened, the built-in ones alone are returned.
    if (auto opened = LoadFromHotpatchingFile(bundle)) add(*opened, "");
    add(BuiltInAssets(), "Assets/" + folder);
    return all;
}

// --- Unloading ---

void ResourceLoader::UnloadAllExcept(const std::string& reason, const std::vector<std::string>& keptPaths) {
    auto timer = ExeTimer::GetOne(
        StringExt::f("卸载无用Asset({0})", reason), [](const std::string& line) { UnLoadLogger->Info(line); },
        UnLoadLogger->IsDebugEnabled(), false);
    // Pools outside the kept paths go first. Unloading bundles can then take templates away from
    // pools that remain, so a second sweep removes those.
    PoolClearExcept(keptPaths);
    TheInstalled().Bundles().UnloadAllExcept(keptPaths);
    PoolClearDestoried();
    // The check spares building the whole status text when nobody would log it.
    if (UnLoadLogger->IsTraceEnabled()) UnLoadLogger->Trace(DumpCurrentPoolStatus());
}

void ResourceLoader::DumpAllLoadedABs() {
    TheInstalled().Bundles().DumpAllLoadedABs();
}

}  // namespace Vellmoor
