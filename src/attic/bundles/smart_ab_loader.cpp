#include "attic/bundles/smart_ab_loader.h"

#include "engine/layout/layouts.h"
#include "engine/platform/log.h"
#include "resource/patches/hot_patch.h"

namespace Vellmoor {

namespace {

SmartABLoader::Template Read(const std::string& key) {
    SmartABLoader::Template original;
    engine::Guarded("template " + key, [&] { original = engine::LayoutTemplate(key); });
    return original;
}

}  // namespace

SmartABLoader::SmartABLoader() : bundles_(&HotPatch::GetABFilePath) {}

SmartABLoader::Template SmartABLoader::PreloadTemplateFromResource(const std::string& path) {
    auto [known, isNew] = builtIn_.try_emplace(path);
    if (isNew) known->second = Read(path);
    return known->second;
}

engine::SpriteRef SmartABLoader::PreloadSpriteFromResource(const std::string& path) {
    return engine::LoadSprite(path);  // which keeps it
}

SmartABLoader::Template SmartABLoader::LoadTemplateFromAB(const std::string& abName,
                                                          const std::string& objName) {
    auto [known, isNew] = templates_.try_emplace({abName, objName});
    if (!isNew) return known->second;
    auto bundle = bundles_.Await(abName);
    if (bundle && bundle->Has(objName)) {
        known->second = Read(objName);
        bundles_.AddTemplate(abName, known->second);
    }
    return known->second;
}

template <class Asset>
std::shared_ptr<const Asset> SmartABLoader::Load(const std::string& abName, const std::string& name) {
    auto bundle = bundles_.Await(abName);
    if (!bundle || !bundle->Has(name)) return nullptr;
    auto found = CastAssets<Asset>(AssetTypeOf<Asset>().read(name, *bundle));
    return found.empty() ? nullptr : found.front();
}

engine::SpriteRef SmartABLoader::LoadSpriteFromAB(const std::string& abName, const std::string& sptName) {
    return Load<engine::Sprite>(abName, sptName);
}
std::shared_ptr<const AudioClip> SmartABLoader::LoadSoundClipFromAB(const std::string& abName,
                                                                    const std::string& audioName) {
    return Load<AudioClip>(abName, audioName);
}

void SmartABLoader::LoadTemplateFromABAsync(const std::string& abName, const std::string& objName,
                                            TemplateCallback callback) {
    auto known = templates_.find({abName, objName});
    if (known != templates_.end()) return callback(known->second);
    requests_.push_back({abName, objName, std::move(callback)});
    if (!working_.IsRunning()) working_ = engine::StartRoutine(WorkOff());
}

engine::Routine SmartABLoader::WorkOff() {
    while (!requests_.empty()) {
        auto request = std::move(requests_.front());
        requests_.pop_front();
        bundles_.StartOpening(request.abName);
        while (bundles_.Find(request.abName) == nullptr) {
            co_await engine::NextFrame();
            bundles_.TakeFinished();
        }
        auto original = LoadTemplateFromAB(request.abName, request.objName);
        engine::Guarded("the callback of a loaded template", [&] { request.callback(original); });
    }
}

void SmartABLoader::UnloadAssetBundle(const std::string& abName, bool unloadAllLoadedObjects) {
    auto names = bundles_.Names();
    std::set<std::string> others(names.begin(), names.end());
    others.erase(abName);
    std::erase_if(templates_, [&](const auto& entry) { return entry.first.first == abName; });
    bundles_.UnloadAllExcept(others, !unloadAllLoadedObjects);
}

void SmartABLoader::UnloadAllAssetBundles(bool unloadAllLoadedObjects) {
    templates_.clear();
    bundles_.UnloadAllExcept({}, !unloadAllLoadedObjects);
}

}  // namespace Vellmoor
