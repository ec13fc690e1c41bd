// Segments that engines use again. A client's engine keeps a few, with their memory; those of a server share
// theirs, since links come and go there.
#pragma once

#include <memory>

#include "rdt/engine/segment.h"
#include "util/tasks/object_pools.h"

namespace Vellmoor {

class CSegPool {
  public:
    explicit CSegPool(bool clientSide);

    std::unique_ptr<Segment> PopSegment(std::string_view payload) {
        auto segment = pool_->Spawn();
        segment->data = payload;
        return segment;
    }
    void PushSegment(std::unique_ptr<Segment> segment) { pool_->Despawn(std::move(segment)); }

  private:
    std::shared_ptr<SimpleObjectPool<Segment>> pool_;
};

}  // namespace Vellmoor
