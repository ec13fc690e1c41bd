// All pools, each on a node of its own below this one, which survives every change of the scene.
#pragma once

#include <vector>

#include "resource/pools/template_pool.h"
#include "util/container/singleton_mb.h"

namespace Vellmoor {

class PoolRoot : public SingletonMB<PoolRoot> {
  public:
    using Pools = std::vector<engine::Handle<TemplatePool>>;

    Pools All() const;
    engine::Handle<TemplatePool> Find(const TemplatePool::Clone& original) const;
    TemplatePool& GetOrAdd(const TemplatePool::Clone& original);
    bool HasPoolNamed(const std::string& poolName) const;

    // Their copies that are in use stay in the scene and belong to no pool any more.
    void ClearThesePools(const Pools& pools);

  private:
    Pools pools_;
};

}  // namespace Vellmoor
