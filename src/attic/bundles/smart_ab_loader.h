// Loads from bundles by their names, apart from the resource loader, and keeps what it has loaded. Templates
// that nobody waits for come one after the other.
#pragma once

#include <deque>
#include <functional>
#include <map>
#include <string>

#include "engine/loop/routine.h"
#include "resource/bundles/asset_types.h"
#include "resource/bundles/loaded_bundles.h"

namespace Vellmoor {

class SmartABLoader {
  public:
    using Template = engine::Handle<engine::Node>;
    using TemplateCallback = std::function<void(Template original)>;

    SmartABLoader();
    ~SmartABLoader() { working_.Stop(); }

    // These give nothing where there is no such thing; a built-in one has a path instead of a bundle.
    Template PreloadTemplateFromResource(const std::string& path);
    engine::SpriteRef PreloadSpriteFromResource(const std::string& path);
    Template LoadTemplateFromAB(const std::string& abName, const std::string& objName);
    engine::SpriteRef LoadSpriteFromAB(const std::string& abName, const std::string& sptName);
    std::shared_ptr<const AudioClip> LoadSoundClipFromAB(const std::string& abName,
                                                         const std::string& audioName);
    // What is known comes at once. Each request has its answer, also by nothing.
    void LoadTemplateFromABAsync(const std::string& abName, const std::string& objName,
                                 TemplateCallback callback);

    void RemoveAllCachedResources() { builtIn_.clear(); }
    void UnloadAssetBundle(const std::string& abName, bool unloadAllLoadedObjects);
    void UnloadAllAssetBundles(bool unloadAllLoadedObjects);

  private:
    struct Request {
        std::string abName, objName;
        TemplateCallback callback;
    };
    using Key = std::pair<std::string, std::string>;  // a bundle, and what of it

    template <class Asset>
    std::shared_ptr<const Asset> Load(const std::string& abName, const std::string& name);
    engine::Routine WorkOff();

    LoadedBundles bundles_;
    std::map<Key, Template> templates_;
    std::map<std::string, Template> builtIn_;
    std::deque<Request> requests_;
    engine::RoutineHandle working_;
};

}  // namespace Vellmoor
