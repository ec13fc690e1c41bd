#include "resource/pools/pool_root.h"

#include "resource/resource_logs.h"

namespace Vellmoor {

PoolRoot::Pools PoolRoot::All() const {
    Pools all;
    std::copy_if(pools_.begin(), pools_.end(), std::back_inserter(all),
                 [](const auto& pool) { return static_cast<bool>(pool); });
    return all;
}

engine::Handle<TemplatePool> PoolRoot::Find(const TemplatePool::Clone& original) const {
    for (const auto& pool : pools_) {
        if (pool && original && pool->Template() == original) return pool;
    }
    return {};
}

bool PoolRoot::HasPoolNamed(const std::string& poolName) const {
    return std::any_of(pools_.begin(), pools_.end(),
                       [&](const auto& pool) { return pool && pool->PoolName() == poolName; });
}

TemplatePool& PoolRoot::GetOrAdd(const TemplatePool::Clone& original) {
    if (auto known = Find(original)) return *known;
    PoolLogger->Trace("Add Pool [{0}]", {original->Name()});
    auto node = engine::Node::Create(original->Name() + " Pool", &GetNode());
    auto& pool = node->Add<TemplatePool>(original);
    pools_ = All();
    pools_.emplace_back(&pool);
    const auto* config = ProcessWide<PoolConfigs>().FindName(pool.PoolName());
    if (config != nullptr) pool.Apply(*config);
    return pool;
}

void PoolRoot::ClearThesePools(const Pools& pools) {
    int inUse = 0, resting = 0;
    for (const auto& pool : pools) {
        inUse += pool->Allocated();
        resting += pool->Cached();
        pool->End();
    }
    pools_ = All();
    PoolLogger->Debug("清理了 [{0}] 个对象池，还剩 [{1}] 个。", {pools.size(), pools_.size()});
    PoolLogger->Debug("[{0}] 个使用中的对象脱离对象池，销毁了 [{1}] 个闲置对象。", {inUse, resting});
}

}  // namespace Vellmoor
