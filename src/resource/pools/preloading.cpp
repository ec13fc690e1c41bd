// The part of the resource loader that makes copies ahead of their use.
#include "base/process_wide.h"
#include "resource/bundles/asset_bundle_manager.h"
#include "resource/pools/pool_root.h"
#include "resource/resource_loader.h"
#include "resource/resource_logs.h"
#include "util/common/exe_timer.h"
#include "util/common/string_ext.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

namespace {

TemplatePool& PreparePool(const Handle<Node>& original, const KTObjectPoolConfig& config) {
    auto& pool = PoolRoot::Instance().GetOrAdd(original);
    pool.Apply(config);
    return pool;
}

ExeTimer TimePreload(std::string what) {
    return ExeTimer::GetEndIndent(std::move(what), [](const std::string& line) { PoolLogger->Info(line); });
}

}  // namespace

void ResourceLoader::PreLoad(const Handle<Node>& original, int count, const std::string& path) {
    if (!original) throw EmptyReferenceError("程序编写错误：传给PreLoad的模板为空 " + path);
    auto& pool = PoolRoot::Instance().GetOrAdd(original);
    pool.RaisePreload(count);
    pool.TrySetTemplatePath(path);
    pool.Preload();
}

void ResourceLoader::PreLoad(const std::string& path, int count) {
    if (auto original = LoadTemplateCached(path)) PreLoad(original, count, path);
}

void ResourceLoader::PreLoad(const std::vector<KTObjectPoolConfig>& more) {
    auto timer = TimePreload("Preload");
    for (const auto& config : ProcessWide<PoolConfigs>().With(more)) {
        if (auto original = LoadTemplateCached(config.Path)) PreparePool(original, config).Preload();
    }
}

engine::Routine ResourceLoader::PreLoadAsync(PreloadProgress progress, std::vector<KTObjectPoolConfig> more) {
    auto timer = TimePreload("PreloadAsync");
    auto tasks = ProcessWide<PoolConfigs>().With(more);
    auto report = [&](size_t task, float partOfIt) {
        if (progress)
            progress(false, (static_cast<float>(task) + partOfIt) / static_cast<float>(tasks.size()));
    };
    for (size_t i = 0; i < tasks.size(); ++i) {
        auto original = LoadTemplateCached(tasks[i].Path);
        if (KTUtilsEx::IsOverOneFrame()) {
            report(i, 0.5f);
            co_await engine::NextFrame();
        }
        if (!original) continue;
        Handle<TemplatePool> pool = &PreparePool(original, tasks[i]);
        pool->SetDisablePreloadInUpdate(true);
        while (pool && !pool->PreloadCompleted()) {
            pool->PreloadOne();
            if (pool->PreloadCompleted() || !KTUtilsEx::IsOverOneFrame()) continue;
            report(i, 0.5f + 0.5f * static_cast<float>(pool->Total()) / static_cast<float>(tasks[i].Preload));
            co_await engine::NextFrame();
        }
        if (pool) pool->SetDisablePreloadInUpdate(false);
        report(i, 1);
    }
    if (progress) progress(true, 1);
}

engine::Routine ResourceLoader::PreloadAsyncV0(PreloadProgress progress, std::vector<KTObjectPoolConfig> more,
                                               std::string title) {
    auto clock = ExeTimerS::Get();
    auto tasks = ProcessWide<PoolConfigs>().With(more);
    std::vector<Handle<TemplatePool>> pools;
    for (const auto& task : tasks) {
        if (!AssetLoader().TryGetTemplateFromCache(task.Path))
            LoadTemplateCachedAsyncQuick(task.Path, nullptr);
    }
    size_t all = tasks.size();
    while (true) {
        std::erase_if(tasks, [&](const KTObjectPoolConfig& task) {
            auto original = AssetLoader().TryGetTemplateFromCache(task.Path);
            if (original && *original) pools.emplace_back(&PreparePool(*original, task));
            return original.has_value();
        });
        std::erase_if(pools, [](const auto& pool) { return !pool || pool->PreloadCompleted(); });
        size_t open = tasks.size() + pools.size();
        if (progress)
            progress(open == 0, open == 0 ? 1 : 1 - static_cast<float>(open) / static_cast<float>(all));
        if (open == 0) break;
        co_await engine::NextFrame();
    }
    AssetLogger->Info(
        "★★★★ PreloadAsync[{0}] completed. 总花费[{1}ms]",
        {title, std::chrono::duration_cast<std::chrono::milliseconds>(clock.Elapsed()).count()});
}

}  // namespace Vellmoor
