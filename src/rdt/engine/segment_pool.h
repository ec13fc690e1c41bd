// Segments that an engine uses again, with their memory.
#pragma once

#include "rdt/engine/segment.h"
#include "util/tasks/object_pools.h"

namespace Vellmoor {

class SegmentPool {
  public:
    std::unique_ptr<Segment> PopSegment(std::string_view payload) {
        auto segment = pool_.Spawn();
        segment->data = payload;
        return segment;
    }
    void PushSegment(std::unique_ptr<Segment> segment) { pool_.Despawn(std::move(segment)); }

  private:
    SimpleObjectPool<Segment> pool_{128, [] { return std::make_unique<Segment>(); },
                                    [](Segment& segment) { segment.ResetBeforeReturnToPool(); }};
};

}  // namespace Vellmoor
