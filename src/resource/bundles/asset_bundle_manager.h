// Loads whatever lies at a path key: finds its bundle in the resource index, opens that bundle and those that
// it needs, and reads the asset. Each failure is reported once, remembered, and not tried again.
//
// The index is read at the first question (until then the manager is cold). Main thread only.
#pragma once

#include <deque>
#include <functional>
#include <optional>
#include <set>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/loop/routine.h"
#include "engine/scene/node.h"
#include "resource/bundles/asset_types.h"
#include "resource/bundles/loaded_bundles.h"
#include "resource/bundles/resource_index.h"

namespace Vellmoor {

// What the resource loader asks of whoever manages the bundles; a development tool may take that place.
class IAssetBundleManager {
  public:
    using FileOf = LoadedBundles::FileOf;

    virtual ~IAssetBundleManager() = default;
    virtual bool IsCold() const = 0;
    virtual bool ContainsPathKey(const std::string& pathKey) = 0;
    virtual const FileOf& GetABFilePathDelegate() const = 0;
    virtual void SetABFilePathDelegate(FileOf fileOf) = 0;
    virtual void UnloadAllExcept(const std::vector<std::string>& pathKeys) = 0;
    virtual void DumpAllLoadedABs() = 0;
};

class AssetBundleManager final : public IAssetBundleManager {
  public:
    using Assets = std::vector<AssetType::Asset>;
    using Template = engine::Handle<engine::Node>;
    using TemplateCallback = std::function<void(Template original)>;

    AssetBundleManager();
    ~AssetBundleManager() override;

    bool IsCold() const override { return !hot_; }
    bool ContainsPathKey(const std::string& pathKey) override;
    const FileOf& GetABFilePathDelegate() const override { return bundles_.GetFileOf(); }
    void SetABFilePathDelegate(FileOf fileOf) override;  // only while it is cold
    void UnloadAllExcept(const std::vector<std::string>& pathKeys) override;
    void DumpAllLoadedABs() override;

    // --- Assets: none, or an empty list, when there is no such thing ---

    template <AssetClass T>
    std::shared_ptr<const T> LoadAsset(const std::string& pathKey) {
        return std::static_pointer_cast<const T>(LoadAsset(AssetTypeOf<T>(), pathKey));
    }
    template <AssetClass T>
    std::vector<std::shared_ptr<const T>> LoadAllAsset(const std::string& pathKey) {
        return CastAssets<T>(LoadAllAsset(AssetTypeOf<T>(), pathKey));
    }
    AssetType::Asset LoadAsset(const AssetType& type, const std::string& pathKey);
    // Everything of that type in the bundle of that key; a folder has one of its own.
    Assets LoadAllAsset(const AssetType& type, const std::string& pathKey);
    std::vector<engine::SpriteRef> LoadAssetSubAstSprite(const std::string& pathKey, const std::string& name);
    // For the engine, which looks in several places: no such asset is no error.
    bool ReadAsset(const std::string& pathKey, std::string& bytes);

    // --- Templates: hidden originals of what is copied into the scene ---

    Template LoadTemplateCached(const std::string& pathKey);
    // Nothing when it was never loaded; an empty template when that failed.
    std::optional<Template> TryGetTemplateFromCache(const std::string& pathKey) const;
    std::optional<std::string> TryGetTemplatePath(const Template& original) const;
    // Without keeping the game waiting; what is known already comes at once. The callback is called once,
    // with nothing when there is no such template; its errors are logged.
    void LoadTemplateCachedAsyncQuick(const std::string& pathKey, TemplateCallback callback);
    // The callback comes in a later frame, also for what is known already.
    engine::Routine LoadTemplateCachedAsync(std::string pathKey, TemplateCallback callback);
    bool RefreshBound() const { return refresh_.IsRunning(); }  // some template is still to come

    // --- Bundles ---

    const ResourceABPair* GetResourceABPair(const std::string& pathKey);
    AssetBundleRef LoadABCachedByPath(const std::string& pathKey);
    AssetBundleRef LoadABCachedByName(const std::string& name) { return bundles_.Open(name); }
    AssetBundleRef LoadABByName(const std::string& name) { return bundles_.OpenAfresh(name); }
    const std::map<std::string, ABHot>& CloneCachedABDevOnly() const { return bundles_.All(); }

  private:
    struct LoadTemplateRequest {
        std::string pathKey;
        std::vector<std::string> bundles;  // that have to be open first
        TemplateCallback callback;
    };

    void LoadAssetBundleIndexIfNot();
    static Assets Read(const AssetType& type, const std::string& name, AssetBundle& bundle);
    void NoteFailure(const std::string& call, bool isThere);

    Template ReadTemplate(const std::string& pathKey);
    bool IsTemplateLoading(const std::string& pathKey) const;
    bool ProcessRequest(const LoadTemplateRequest& request);
    void RefreshLoadingStatus();
    engine::Routine RefreshEachFrame();

    bool hot_ = false;
    ResourceIndex index_;
    LoadedBundles bundles_;
    std::set<std::string> lostPathKeys_;
    std::set<std::string> failures_;  // the calls that gave nothing

    std::unordered_map<std::string, Template> templates_;  // an empty one could not be loaded
    std::deque<std::string> loadingTemplates_;
    std::vector<LoadTemplateRequest> requests_;
    engine::RoutineHandle refresh_;
};

}  // namespace Vellmoor
