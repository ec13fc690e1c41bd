/*
 * Opens bundles at once or on a worker and remembers the outcome under the name, a failure as an
 * entry without AB. A name begun by StartOpening stays in loading_ until TakeFinished or Await
 * moves it to loaded_, even if its worker is long done. The worker touches nothing but its own
 * task, so the two maps have no lock and belong to the calling thread.
 */
#include "resource/bundles/loaded_bundles.h"

#include "engine/platform/threads.h"
#include "resource/resource_logs.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

AssetBundleRef LoadedBundles::OpenAfresh(const std::string& name) {
    if (loading_.contains(name)) {
        throw Error(StringExt::f("应用程序编写错误：[{0}] 正在异步被加载，无法同时同步加载", name));
    }
    std::string file = fileOf_(name);
    ABLogger->Trace("AB[{0}] Loading [{1}] ", {name, file});
    try {
        auto bundle = std::make_shared<AssetBundle>(file);
        ABLogger->Trace("AB[{0}] Loaded.", {name});
        return bundle;
    } catch (const std::exception&) {
        ABLogger->Error(std::current_exception(), "AB[{0}] Load Failed.", {name});
        return nullptr;
    }
}

AssetBundleRef LoadedBundles::Open(const std::string& name) {
    auto known = loaded_.find(name);
    // The right side runs first: when OpenAfresh throws, no entry is left behind. When it gives
    // null, the entry stays and the next Open answers null from it.
    if (known == loaded_.end()) return loaded_[name].AB = OpenAfresh(name);
    ABLogger->Trace("AB[{0}] Cached.", {name});
    ++known->second.RefCount;
    return known->second.AB;
}

void LoadedBundles::StartOpening(const std::string& name) {
    if (loaded_.contains(name) || loading_.contains(name)) return;
    ABLogger->Trace("AB[{0}] Async Loading ...", {name});
    // The path is worked out here, before the worker starts. The task keeps an exception for the
    // future, which raises it again in TakeFinished. Sharing the task makes the lambda copyable,
    // which a packaged_task is not.
    auto open = std::make_shared<std::packaged_task<AssetBundleRef()>>(
        [file = fileOf_(name)] { return std::make_shared<AssetBundle>(file); });
    loading_[name] = open->get_future();
    engine::RunOnWorker([open] { (*open)(); });
}

void LoadedBundles::TakeFinished() {
    std::erase_if(loading_, [this](const auto& entry) {
        const auto& [name, bundle] = entry;
        if (bundle.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return false;
        // Made before get() can throw, so a failed bundle has its entry too and StartOpening
        // leaves it alone.
        ABHot& hot = loaded_[name];
        try {
            hot.AB = bundle.get();
            ABLogger->Trace("AB[{0}] Loaded.", {name});
        } catch (const std::exception&) {
            ABLogger->Error(std::current_exception(), "AB[{0}] 异步加载失败.", {name});
        }
        return true;
    });
}

AssetBundleRef LoadedBundles::Await(const std::string& name) {
    auto loading = loading_.find(name);
    if (loading != loading_.end()) {
        loading->second.wait();
        TakeFinished();
    }
    // Find comes first because Open would count one more reference.
    const ABHot* hot = Find(name);
    return hot != nullptr ? hot->AB : Open(name);
}

const ABHot* LoadedBundles::Find(const std::string& name) const {
    auto found = loaded_.find(name);
    return found == loaded_.end() ? nullptr : &found->second;
}

std::vector<std::string> LoadedBundles::Names() const {
    std::vector<std::string> names;
    for (const auto& [name, hot] : loaded_) names.push_back(name);
    return names;
}

void LoadedBundles::AddTemplate(const std::string& name, engine::Handle<engine::Node> original) {
    loaded_[name].templates.push_back(original);
}

std::vector<std::string> LoadedBundles::UnloadAllExcept(const std::set<std::string>& needed,
                                                        bool keepsTemplates) {
    std::vector<std::string> unloaded;
    // Bundles that are still in loading_ are not touched. Erasing drops this map's reference;
    // whoever else holds the AssetBundleRef keeps the bundle alive.
    std::erase_if(loaded_, [&](const auto& entry) {
        const auto& [name, hot] = entry;
        if (needed.contains(name)) return false;
        for (const auto& original : hot.templates) {
            if (original && !keepsTemplates) original->Destroy();
        }
        unloaded.push_back(name);
        return true;
    });
    return unloaded;
}

}  // namespace Vellmoor
