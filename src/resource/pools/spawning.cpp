// The part of the resource loader that hands out copies of templates and takes them back.
#include "base/process_wide.h"
#include "resource/bundles/asset_bundle_manager.h"
#include "resource/pools/pool_root.h"
#include "resource/resource_loader.h"
#include "resource/resource_logs.h"

namespace Vellmoor {

using engine::Component;
using engine::Handle;
using engine::Node;
using engine::Rotation;
using engine::Vector3;

namespace {

// Without a path, the one under which the template was loaded, if it was.
void TellPath(TemplatePool& pool, const std::string& path) {
    if (!path.empty()) return pool.TrySetTemplatePath(path);
    if (!pool.TemplatePath().empty()) return;
    pool.TrySetTemplatePath(ResourceLoader::AssetLoader().TryGetTemplatePath(pool.Template()).value_or(""));
}

template <class Condition>
void ClearPoolsWhere(Condition condition) {
    auto& root = PoolRoot::Instance();
    auto pools = root.All();
    std::erase_if(pools, [&](const auto& pool) { return !condition(*pool); });
    root.ClearThesePools(pools);
}

}  // namespace

// --- Copies ---

Handle<Node> ResourceLoader::Spawn(const Handle<Node>& original, Vector3 position, const Rotation& rotation,
                                   const Handle<Node>& parent, const std::string& path) {
    if (!original) {
        AssetLogger->Error("程序编写错误：传给Spawn的模板为空。[{0}]", {path});
        return {};
    }
    auto& pool = PoolRoot::Instance().GetOrAdd(original);
    TellPath(pool, path);
    return pool.Spawn(position, rotation, parent);
}

Handle<Node> ResourceLoader::Spawn(const Handle<Node>& original, Vector3 position, const Rotation& rotation,
                                   const std::string& path) {
    return Spawn(original, position, rotation, Handle<Node>(), path);
}

Handle<Node> ResourceLoader::Spawn(const Handle<Node>& original, const std::string& path) {
    return Spawn(original, {}, {}, Handle<Node>(), path);
}

Handle<Node> ResourceLoader::Spawn(const std::string& path) {
    auto original = LoadTemplateCached(path);
    return original ? Spawn(original, path) : Handle<Node>();
}

bool ResourceLoader::CanBePooled(const std::string& path) {
    return PoolRoot::Instance().HasPoolNamed(PoolConfigs::NameOf(path)) ||
           ProcessWide<PoolConfigs>().FindPath(path) != nullptr;
}

Handle<Node> ResourceLoader::CreateTemplateInstance(const std::string& path) {
    auto original = LoadTemplateCached(path);
    if (!original) return {};
    return CanBePooled(path) ? Spawn(original, path) : original->Copy();
}

void ResourceLoader::DespawnOrDestory(const Handle<Node>& object, float delay) {
    if (!object) return;
    auto clone = object->Get<PooledClone>();
    if (clone && clone->pool)
        clone->pool->Despawn(*clone, delay);
    else
        object->Destroy();
}

void ResourceLoader::DespawnOrDestory(const Handle<Component>& component, float delay) {
    if (component) DespawnOrDestory(&component->GetNode(), delay);
}

void ResourceLoader::DespawnWhenDisable(const Handle<Component>& component) {
    DespawnOrDestory(component, 0.1f);
}

// --- Pools ---

void ResourceLoader::ResetPoolConfig(const std::vector<KTObjectPoolConfig>& configs) {
    auto& known = ProcessWide<PoolConfigs>();
    known.Reset(configs);
    for (const auto& pool : PoolRoot::Instance().All()) {
        const auto* config = known.FindPath(pool->TemplatePath());
        if (config == nullptr) config = known.FindName(pool->PoolName());
        if (config != nullptr) pool->Apply(*config);
    }
}

int ResourceLoader::PoolCount() {
    return static_cast<int>(PoolRoot::Instance().All().size());
}

int ResourceLoader::AllocatedCount() {
    int count = 0;
    for (const auto& pool : PoolRoot::Instance().All()) count += pool->Allocated();
    return count;
}

std::string ResourceLoader::DumpCurrentPoolStatus() {
    std::string text;
    for (const auto& pool : PoolRoot::Instance().All()) text += pool->Describe();
    return text;
}

void ResourceLoader::PoolClearExcept(const std::vector<std::string>& keptPaths) {
    ClearPoolsWhere([&](const TemplatePool& pool) {
        return std::find(keptPaths.begin(), keptPaths.end(), pool.TemplatePath()) == keptPaths.end();
    });
}

void ResourceLoader::ClearAllTempPools() {
    ClearPoolsWhere([](const TemplatePool& pool) {
        return ProcessWide<PoolConfigs>().FindName(pool.PoolName()) == nullptr;
    });
}

void ResourceLoader::PoolClearDestoried() {
    ClearPoolsWhere([](const TemplatePool& pool) { return !pool.Template(); });
}

}  // namespace Vellmoor
