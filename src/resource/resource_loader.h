// The one way to everything that the game shows and reads: assets and templates by their path key, and copies
// of templates, which are kept for reuse where they have a pool.
//     auto icon = ResourceLoader::LoadAsset<engine::Sprite>(path);
//     auto row = ResourceLoader::Spawn("Assets/BuildSource/Prefabs/UI/Common/UIArticleItem.prefab");
//     ResourceLoader::DespawnOrDestory(row);
// A template is a layout file; its hidden original is loaded once. Main thread only.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "base/text.h"
#include "engine/geometry.h"
#include "engine/loop/routine.h"
#include "engine/scene/node.h"
#include "resource/bundles/asset_types.h"
#include "resource/pools/pool_config.h"

namespace Vellmoor {
class AssetBundleManager;
class IAssetBundleManager;
}  // namespace Vellmoor

namespace Vellmoor::ResourceLoader {

using engine::Component;
using engine::Handle;
using engine::Node;
using TemplateCallback = std::function<void(Handle<Node> original)>;

AssetBundleManager& AssetLoader();
// The engine, too, reads everything from the packed files from now on. Programs call it first of all; it
// raises an error when they are not there.
void UsePackedFiles();
void SetAssetBundleManagerDevOnly(std::unique_ptr<IAssetBundleManager> manager);

// --- Assets: none, or an empty list, when there is no such thing ---

AssetType::Asset LoadAsset(const AssetType& type, const std::string& path);
template <AssetClass T>
std::shared_ptr<const T> LoadAsset(const std::string& path) {
    return std::static_pointer_cast<const T>(LoadAsset(AssetTypeOf<T>(), path));
}
// A folder gives everything of that type in it.
std::vector<AssetType::Asset> LoadAllAsset(const AssetType& type, const std::string& path);
template <AssetClass T>
std::vector<std::shared_ptr<const T>> LoadAllAsset(const std::string& path) {
    return CastAssets<T>(LoadAllAsset(AssetTypeOf<T>(), path));
}
std::vector<engine::SpriteRef> LoadAssetSubAstSprite(const std::string& path, const std::string& name);
std::optional<std::string> LoadBinary(const std::string& path);
bool ExistPath(const std::string& path);
bool IsCold();

// --- Templates ---

Handle<Node> LoadTemplateCached(const std::string& path);
engine::Routine LoadTemplateCachedAsync(std::string path, TemplateCallback callback);
void LoadTemplateCachedAsyncQuick(const std::string& path, TemplateCallback callback);

// --- Single bundle files, also those that no index names ---

AssetBundleRef LoadFromHotpatchingFile(const std::string& bundle);
// Of the asset of that name or, without one, of the asset that is named like the bundle.
Text LoadAssetbundleText(const std::string& bundle, const std::string& asset = "");
// Those of the bundle, then the built-in ones of that folder whose names are new.
std::vector<AssetType::Asset> LoadAllResourceCombineAssetBundle(const AssetType& type,
                                                                const std::string& folder,
                                                                const std::string& bundle);
template <AssetClass T>
std::vector<std::shared_ptr<const T>> LoadAllResourceCombineAssetBundle(const std::string& folder,
                                                                        const std::string& bundle) {
    return CastAssets<T>(LoadAllResourceCombineAssetBundle(AssetTypeOf<T>(), folder, bundle));
}

// --- Copies of templates ---

// A missing template is logged and gives nothing. The path is the template's own, where the caller knows it.
Handle<Node> Spawn(const Handle<Node>& original, engine::Vector3 position, const engine::Rotation& rotation,
                   const Handle<Node>& parent, const std::string& path = "");
Handle<Node> Spawn(const Handle<Node>& original, engine::Vector3 position, const engine::Rotation& rotation,
                   const std::string& path = "");
Handle<Node> Spawn(const Handle<Node>& original, const std::string& path = "");
Handle<Node> Spawn(const std::string& path);

// The same for the object of a component; gives the copy's component.
template <std::derived_from<Component> T, class... Where>
Handle<T> SpawnComponent(const Handle<T>& component, const Where&... where) {
    auto clone = Spawn(component ? Handle<Node>(&component->GetNode()) : Handle<Node>(), where...);
    return clone ? clone->template Get<T>() : Handle<T>();
}

// From the pool, if the template has one; else a copy that is destroyed after use.
Handle<Node> CreateTemplateInstance(const std::string& path);
template <std::derived_from<Component> T>
Handle<T> CreateTemplateInstance(const std::string& path) {
    auto instance = CreateTemplateInstance(path);
    return instance ? instance->template Get<T>() : Handle<T>();
}
bool CanBePooled(const std::string& path);

// Gives a copy back to its pool after so many seconds; what belongs to none is destroyed at once.
void DespawnOrDestory(const Handle<Node>& object, float delay = 0);
void DespawnOrDestory(const Handle<Component>& component, float delay = 0);
void DespawnWhenDisable(const Handle<Component>& component);

// --- Pools ---

void ResetPoolConfig(const std::vector<KTObjectPoolConfig>& configs);
int PoolCount();
int AllocatedCount();
std::string DumpCurrentPoolStatus();

// Makes copies ahead of their use: of one template, or of all that have settings and of some more.
void PreLoad(const Handle<Node>& original, int count, const std::string& path = "");
void PreLoad(const std::string& path, int count);
void PreLoad(const std::vector<KTObjectPoolConfig>& more = {});

using PreloadProgress = std::function<void(bool isDone, float part)>;
// The same over as many frames as it takes.
engine::Routine PreLoadAsync(PreloadProgress progress, std::vector<KTObjectPoolConfig> more = {});
// Loads the templates side by side, too, and leaves the copies to the pools.
engine::Routine PreloadAsyncV0(PreloadProgress progress, std::vector<KTObjectPoolConfig> more,
                               std::string title);

// --- Unloading ---

void PoolClearExcept(const std::vector<std::string>& keptPaths);
void ClearAllTempPools();   // those without settings
void PoolClearDestoried();  // those whose template is gone
// Frees all bundles and templates but those that the given paths need.
void UnloadAllExcept(const std::string& reason, const std::vector<std::string>& keptPaths);
void DumpAllLoadedABs();

}  // namespace Vellmoor::ResourceLoader
