// The templates of the AssetBundleManager: each is read once, at once or over some frames.
#include "engine/layout/layouts.h"
#include "engine/platform/log.h"
#include "resource/bundles/asset_bundle_manager.h"
#include "resource/resource_logs.h"
#include "util/common/string_ext.h"
#include "util/common/string_ext_files.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

namespace {

// The callback is optional. It can run before LoadTemplateCachedAsyncQuick returns, when the
// outcome is already known.
void Answer(const AssetBundleManager::TemplateCallback& callback, AssetBundleManager::Template original) {
    if (callback) engine::Guarded("the callback of a loaded template", [&] { callback(original); });
}

}  // namespace

AssetBundleManager::Template AssetBundleManager::LoadTemplateCached(const std::string& pathKey) {
    AssetLogger->Trace("LoadTemplateCached( [{0}] )", {pathKey});
    if (auto known = TryGetTemplateFromCache(pathKey)) return *known;
    // True from the moment when all bundles of a queued request are open until
    // RefreshLoadingStatus takes the key off the queue to read it.
    if (IsTemplateLoading(pathKey)) {
        throw Error(StringExt::f("应用程序编写错误：模板 [{0}] 正在异步被加载，无法同时同步加载", pathKey));
    }
    return ReadTemplate(pathKey);
}

AssetBundleManager::Template AssetBundleManager::ReadTemplate(const std::string& pathKey) {
    auto bundle = LoadABCachedByPath(pathKey);
    // The entry is emptied before anything can fail, so a failed read leaves an empty template
    // under the key instead of an older one.
    Template& original = templates_[pathKey] = {};
    if (!bundle || !bundle->Has(pathKey)) {
        AssetLogger->Error("Load [{0}] of [{1}] failed.", {pathKey, "Template"});
        return original;
    }
    try {
        original = engine::LayoutTemplate(pathKey);
        original->SetName(StringExt::NameWithoutExt(pathKey));
        // Listed under the asset's own bundle, not its dependencies: UnloadAllExcept destroys the
        // template when that bundle goes.
        bundles_.AddTemplate(index_.Find(pathKey)->ABName, original);
    } catch (const std::exception&) {
        AssetLogger->Error(std::current_exception(), "Load [{0}] of [{1}] failed.", {pathKey, "Template"});
    }
    return original;
}

std::optional<AssetBundleManager::Template> AssetBundleManager::TryGetTemplateFromCache(
    const std::string& pathKey) const {
    auto found = templates_.find(pathKey);
    // A template whose handle is lost counts as unknown, so the next request reads it again.
    bool isKnown = found != templates_.end() && !found->second.IsLost();
    return isKnown ? std::optional(found->second) : std::nullopt;
}

std::optional<std::string> AssetBundleManager::TryGetTemplatePath(const Template& original) const {
    // Failed loads are kept as empty handles; without this check an empty one would match the
    // first of them and give its path.
    if (!original) return std::nullopt;
    auto found = std::find_if(templates_.begin(), templates_.end(),
                              [&](const auto& entry) { return entry.second == original; });
    return found == templates_.end() ? std::nullopt : std::optional(found->first);
}

// --- Over some frames ---

bool AssetBundleManager::IsTemplateLoading(const std::string& pathKey) const {
    return std::find(loadingTemplates_.begin(), loadingTemplates_.end(), pathKey) != loadingTemplates_.end();
}

void AssetBundleManager::LoadTemplateCachedAsyncQuick(const std::string& pathKey, TemplateCallback callback) {
    if (auto known = TryGetTemplateFromCache(pathKey)) return Answer(callback, *known);
    const ResourceABPair* pair = GetResourceABPair(pathKey);
    if (pair == nullptr) {
        AssetLogger->Error("异步加载 [{0}] 失败：路径不存在。", {pathKey});
        return Answer(callback, templates_[pathKey] = {});
    }
    LoadTemplateRequest request{pathKey, pair->AllABNames(), std::move(callback)};
    // This first pass already starts the bundles. It takes the request by const reference, so the
    // request is still whole when it is moved into the queue below.
    if (ProcessRequest(request)) return;

    AssetLogger->Trace("[{0}] 进入异步加载队列。", {pathKey});
    requests_.push_back(std::move(request));
    // One routine serves all waiting requests, so another is not started while one is bound.
    if (RefreshBound()) return;
    AssetLogger->Debug("▼ 有异步资源加载任务，启动自动刷新。");
    refresh_ = engine::StartRoutine(RefreshEachFrame());
}

// True when the request has had its answer.
bool AssetBundleManager::ProcessRequest(const LoadTemplateRequest& request) {
    // One polling step, repeated until it gives true. It doesn't read the template itself: it
    // starts the bundles, puts the key into loadingTemplates_ once all are open, and answers on a
    // later pass, when ReadTemplate has filled the cache.
    const auto& [pathKey, bundles, callback] = request;
    if (auto known = TryGetTemplateFromCache(pathKey)) {
        Answer(callback, *known);
        return true;
    }
    bool isReady = true;
    // The loop goes on past a bundle that isn't open yet, so that all of them start in the same
    // pass. A single one that failed, even a dependency, ends the request with an empty template.
    for (const auto& name : bundles) {
        bundles_.StartOpening(name);
        const ABHot* hot = bundles_.Find(name);
        if (hot == nullptr) {
            isReady = false;
        } else if (!hot->AB) {
            AssetLogger->Error("异步加载 [{0}] 失败：AB包 [{1}] 无法加载。", {pathKey, name});
            Answer(callback, templates_[pathKey] = {});
            return true;
        }
    }
    // Requests for the same key share one place in the queue, and a request that is polled again
    // while it waits there adds no second one.
    if (isReady && !IsTemplateLoading(pathKey)) loadingTemplates_.push_back(pathKey);
    return false;
}

engine::Routine AssetBundleManager::RefreshEachFrame() {
    while (!requests_.empty()) {
        co_await engine::NextFrame();
        RefreshLoadingStatus();
    }
    AssetLogger->Debug("▲ 异步资源加载任务全部完成，不再刷新。");
}

void AssetBundleManager::RefreshLoadingStatus() {
    // The order matters: finished bundles must be in loaded_ before ProcessRequest looks for them.
    // If the last bundle is taken in frame 10, the key is queued at the end of that frame, read in
    // frame 11 at the earliest, and answered in the same frame as it is read.
    bundles_.TakeFinished();
    // At least one in each frame, and more while the frame has time for them.
    for (bool isFirst = true; !loadingTemplates_.empty(); isFirst = false) {
        if (!isFirst && KTUtilsEx::IsOverOneFrame()) break;
        std::string pathKey = loadingTemplates_.front();
        loadingTemplates_.pop_front();
        engine::Guarded("template " + pathKey, [&] { ReadTemplate(pathKey); });
    }
    // A callback may ask for more; that waits for the next frame, behind those that still wait.
    auto waiting = std::exchange(requests_, {});
    // The walk runs over a list of its own, because a callback that calls
    // LoadTemplateCachedAsyncQuick appends to requests_ in the middle of it.
    std::erase_if(waiting, [this](const auto& request) { return ProcessRequest(request); });
    requests_.insert(requests_.begin(), std::make_move_iterator(waiting.begin()),
                     std::make_move_iterator(waiting.end()));
}

// The key is taken by value because the coroutine can outlive the caller's string.
engine::Routine AssetBundleManager::LoadTemplateCachedAsync(std::string pathKey, TemplateCallback callback) {
    engine::CompletionOf<Template> arrival;
    LoadTemplateCachedAsyncQuick(pathKey, arrival);
    co_await engine::Until([arrival] { return arrival.IsDone(); });  // in the next frame, also a known one
    if (callback) callback(arrival.Result());
}

}  // namespace Vellmoor
