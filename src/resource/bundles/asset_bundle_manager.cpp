/*
 * Leads from a path key to an asset: the index names the bundle and its dependencies, bundles_
 * opens them, and the reader of the asset type makes the objects. The first question that needs
 * the index loads it and turns the manager hot, after which the source of the files is fixed. The
 * loaders note each call that gave nothing in failures_ and answer its repetition from there.
 * Unloading goes the other way, from the keys to keep to the templates and bundles that may stay.
 */
#include "resource/bundles/asset_bundle_manager.h"

#include "env/kt_engine_env.h"
#include "resource/patches/hot_patch.h"
#include "resource/resource_logs.h"
#include "util/common/string_ext.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {

using StringExt::f;
using StringExt::JoinC;

namespace {

// The names are only for those who want to know it all.
void LogList(const std::string& what, const std::vector<std::string>& names, std::string_view separator) {
    // The names are joined only when they will be logged, as the lists can be long.
    if (UnLoadLogger->IsTraceEnabled())
        UnLoadLogger->Trace(what + ": \n[{1}]", {names.size(), JoinC(names, separator)});
    else
        UnLoadLogger->Debug(what + ".", {names.size()});
}

}  // namespace

AssetBundleManager::AssetBundleManager() : bundles_(&HotPatch::GetABFilePath) {}

// Stopped here, while templates_ and requests_ still exist; the members are destroyed only after
// this body.
AssetBundleManager::~AssetBundleManager() {
    refresh_.Stop();
}

// Refused once hot_ is set, which is also the case after a failed load of the index.
void AssetBundleManager::SetABFilePathDelegate(FileOf fileOf) {
    if (hot_) throw Error("AssetBundleManager已经加载完成，无法被配置。");
    bundles_.SetFileOf(std::move(fileOf));
}

// --- The index ---

void AssetBundleManager::LoadAssetBundleIndexIfNot() {
    if (hot_) return;
    // Only the first question throws; later ones return above and are answered from index_ as it
    // was constructed.
    hot_ = true;  // also when it fails: it would fail again
    ABLogger->Info("★★★ ResourceLoaded自动启动 ★★★");
    const std::string name = KTEngineEnv::ResourceABIndexABName, asset = KTEngineEnv::ResourceABIndexFile;
    auto bundle = bundles_.OpenAfresh(name);
    if (!bundle) throw Error(f("无法加载资源索引AB包 [{0}]", name));
    auto bytes = bundle->Read(asset);
    if (!bytes || bytes->empty()) throw Error(f("无法从AB包 [{0}] 中加载资源索引文件", name));
    try {
        index_ = ResourceIndex::Read(*bytes);
    } catch (const std::exception&) {
        // The cause stays nested inside, so that the log can show both what failed and why.
        std::throw_with_nested(Error(f("从 [{0}].[{1}] 中加载字典失败.", name, asset)));
    }
    ABLogger->Info("资源AB包索引文件加载成功。");
}

bool AssetBundleManager::ContainsPathKey(const std::string& pathKey) {
    LoadAssetBundleIndexIfNot();
    return index_.Find(pathKey) != nullptr;
}

const ResourceABPair* AssetBundleManager::GetResourceABPair(const std::string& pathKey) {
    LoadAssetBundleIndexIfNot();
    const ResourceABPair* pair = index_.Find(pathKey);
    if (pair != nullptr) return pair;
    // The key is remembered in its trimmed form, so spellings that differ only in what is trimmed
    // are reported once.
    std::string key(StringExt::RemoveDirEndTag(pathKey));
    if (lostPathKeys_.insert(key).second)
        ABLogger->Error("资源 [{0}] 在索引中找不到 CRC[{1}]", {key, ResourceIndex::CrcOf(key)});
    return nullptr;
}

// An unknown key gives null, already logged by GetResourceABPair.
AssetBundleRef AssetBundleManager::LoadABCachedByPath(const std::string& pathKey) {
    const ResourceABPair* pair = GetResourceABPair(pathKey);
    if (pair == nullptr) return nullptr;
    // The results are not looked at: a dependency that yields no bundle doesn't keep the asset's
    // own bundle from being opened.
    for (const auto& name : pair->DepdentABNames) bundles_.Open(name);
    return bundles_.Open(pair->ABName);
}

// --- Assets ---

std::shared_ptr<const void> AssetBundleManager::LoadAsset(const AssetType& type, const std::string& pathKey) {
    AssetLogger->Trace("LoadAsset( [{0}] , [{1}] )", {type.name, pathKey});
    // The text is also the key in failures_. It contains the type, so a key that failed as a
    // sprite can still be loaded as a text.
    std::string call = f("Load [{0}] of [{1}]", pathKey, type.name);
    if (failures_.contains(call)) return nullptr;

    auto bundle = LoadABCachedByPath(pathKey);
    // Has comes first because the readers of texts and records dereference what the bundle returns
    // for the key.
    auto found = bundle && bundle->Has(pathKey) ? Read(type, pathKey, *bundle) : Assets();
    if (found.empty()) {
        failures_.insert(call);
        AssetLogger->Error(call + " failed.");
        return nullptr;
    }
    AssetLogger->Trace("[{0}] - [{1}] Loaded.", {type.name, pathKey});
    // An asset may hold several objects of the type, as a sheet does; this call gives the first.
    return found.front();
}

AssetBundleManager::Assets AssetBundleManager::LoadAllAsset(const AssetType& type,
                                                            const std::string& pathKey) {
    AssetLogger->Trace("LoadAllAsset( [{0}] , [{1}] )", {type.name, pathKey});
    std::string call = f("LoadAllAsset( [{0}], [{1}] )", type.name, pathKey);
    if (failures_.contains(call)) return {};

    Assets all;
    auto bundle = LoadABCachedByPath(pathKey);
    if (bundle) {
        // The path key only chose the bundle. Every asset in it is tried, and those of another
        // type add an empty list.
        for (const auto& asset : bundle->Assets()) {
            auto found = Read(type, asset.name, *bundle);
            all.insert(all.end(), found.begin(), found.end());
        }
    }
    if (all.empty())
        NoteFailure(call, bundle != nullptr);
    else
        AssetLogger->Trace("[{0}]-[{1}] Loaded. {2}个", {type.name, pathKey, all.size()});
    return all;
}

std::vector<engine::SpriteRef> AssetBundleManager::LoadAssetSubAstSprite(const std::string& pathKey,
                                                                         const std::string& name) {
    AssetLogger->Trace("LoadAssetSubAstSprite( [{0}] [{1}])", {pathKey, name});
    std::string call = f("LoadAssetSubAstSprite( [{0}], [{1}])", pathKey, name);
    if (failures_.contains(call)) return {};

    auto bundle = LoadABCachedByPath(pathKey);
    // Here pathKey finds the bundle, while name is the asset looked up inside it.
    bool isThere = bundle && bundle->Has(name);
    auto sprites = isThere ? Read(AssetTypeOf<engine::Sprite>(), name, *bundle) : Assets();
    if (sprites.empty())
        NoteFailure(call, isThere);
    else
        AssetLogger->Trace("Sprite [{0}]-[{1}] Loaded {2}个.", {pathKey, name, sprites.size()});
    return CastAssets<engine::Sprite>(sprites);
}

// An asset that can't be read becomes an empty list, so LoadAllAsset goes on with the others in
// the bundle.
AssetBundleManager::Assets AssetBundleManager::Read(const AssetType& type, const std::string& name,
                                                    AssetBundle& bundle) {
    try {
        return type.read(name, bundle);
    } catch (const std::exception&) {
        AssetLogger->Error(std::current_exception(), "[{0}] cannot be read as [{1}].", {name, type.name});
        return {};
    }
}

// A thing that is there but holds nothing of the type is a warning; one that isn't there is an
// error.
void AssetBundleManager::NoteFailure(const std::string& call, bool isThere) {
    failures_.insert(call);
    if (isThere)
        AssetLogger->Warn(call + " Zero.");
    else
        AssetLogger->Error(call + " failed.");
}

bool AssetBundleManager::ReadAsset(const std::string& pathKey, std::string& bytes) {
    // Asked this way, an unknown key is not logged, as it would be by GetResourceABPair. It also
    // makes sure that the Find below gives a pair.
    if (!ContainsPathKey(pathKey)) return false;
    auto bundle = bundles_.Await(index_.Find(pathKey)->ABName);
    auto read = bundle ? bundle->Read(pathKey) : std::nullopt;
    // The caller's bytes are left as they were when nothing could be read.
    if (read) bytes = *std::move(read);
    return read.has_value();
}

// --- Unloading ---

void AssetBundleManager::UnloadAllExcept(const std::vector<std::string>& pathKeys) {
    std::set<std::string> kept(pathKeys.begin(), pathKeys.end());
    std::vector<std::string> removed, remaining;
    // Failed templates, which are stored empty, are erased as well unless their key is kept.
    std::erase_if(templates_, [&](const auto& entry) {
        bool stays = kept.contains(entry.first);
        (stays ? remaining : removed).push_back(entry.first);
        return !stays;
    });
    LogList("卸载了 [{0}] 个Template", removed, "\n");
    LogList("保留了 [{0}] 个Template", remaining, "\n");

    // Bundles are kept by key, not by template: each name that a kept key lists stays, even if no
    // template of it was loaded. A bundle shared by two keys is entered once, and a key missing
    // from the index adds nothing.
    std::set<std::string> needed;
    for (const auto& key : kept) {
        const ResourceABPair* pair = GetResourceABPair(key);
        if (pair == nullptr) continue;
        for (const auto& name : pair->AllABNames()) needed.insert(name);
    }
    // The unloading happens while the argument is evaluated, so it doesn't depend on the log
    // level. Names() must come after it to give what remains.
    LogList("卸载了 [{0}] 个AB包", bundles_.UnloadAllExcept(needed), ", ");
    LogList("保留了 [{0}] 个AB包", bundles_.Names(), ", ");
}

void AssetBundleManager::DumpAllLoadedABs() {
    auto names = bundles_.Names();
    ABLogger->Trace("已经加载的AB包 [{0}]个：[{1}]", {names.size(), JoinC(names, ", ")});
}

}  // namespace Vellmoor
