#include "rdt/engine/segment_pool.h"

#include "rdt/rdt_global_options.h"

namespace Vellmoor {

namespace {

using Pool = SimpleObjectPool<Segment>;

std::shared_ptr<Pool> MakePool(size_t size, std::function<void(Segment&)> reset) {
    return std::make_shared<Pool>(
        size, [] { return std::make_unique<Segment>(); }, std::move(reset));
}

// A server's engines all work on one thread, so each thread may as well have a pool of its own. Payloads go
// back to the system: after a flood of them nobody would need their memory any more.
std::shared_ptr<Pool> GlobalSingleThreadPoolInServer() {
    thread_local const auto pool = MakePool(static_cast<size_t>(RDTGlobalOptions::RDTSegmentPoolSizeInServer),
                                            [](Segment& segment) { segment = Segment(); });
    return pool;
}

}  // namespace

CSegPool::CSegPool(bool clientSide) {
    constexpr size_t ownSize = 128;
    if (clientSide || RDTGlobalOptions::RDTSegmentPoolSizeInServer < 1) {
        pool_ = MakePool(ownSize, [](Segment& segment) { segment.ResetBeforeReturnToPool(); });
    } else {
        pool_ = GlobalSingleThreadPoolInServer();
    }
}

}  // namespace Vellmoor
