// Lets templates come one at a time, each with its bundles, where the manager itself opens them side by side.
#pragma once

#include "engine/platform/log.h"
#include "resource/bundles/asset_bundle_manager.h"

namespace Vellmoor {

class AssetBundleManagerArchiveV1 {
  public:
    using TemplateCallback = AssetBundleManager::TemplateCallback;

    explicit AssetBundleManagerArchiveV1(AssetBundleManager& manager) : manager_(manager) {}
    ~AssetBundleManagerArchiveV1() { working_.Stop(); }

    // What is known comes at once; a template that there isn't is answered by nothing.
    void LoadTemplateCachedAsyncInner(const std::string& pathKey, TemplateCallback callback) {
        if (auto known = manager_.TryGetTemplateFromCache(pathKey)) return callback(*known);
        requests_.emplace_back(pathKey, std::move(callback));
        if (!working_.IsRunning()) working_ = engine::StartRoutine(WorkOff());
    }
    engine::Routine LoadTemplateCachedAsync(std::string pathKey, TemplateCallback callback) {
        engine::CompletionOf<AssetBundleManager::Template> arrival;
        LoadTemplateCachedAsyncInner(pathKey, arrival);
        callback(co_await arrival);
    }

  private:
    engine::Routine WorkOff() {
        while (!requests_.empty()) {
            auto [pathKey, callback] = std::move(requests_.front());
            requests_.pop_front();
            engine::CompletionOf<AssetBundleManager::Template> arrival;
            manager_.LoadTemplateCachedAsyncQuick(pathKey, arrival);
            auto original = co_await arrival;
            engine::Guarded("the callback of a loaded template", [&] { callback(original); });
        }
    }

    AssetBundleManager& manager_;
    std::deque<std::pair<std::string, TemplateCallback>> requests_;
    engine::RoutineHandle working_;
};

}  // namespace Vellmoor
