/*
 * Keeps a process-wide queue of calls that any thread may fill under a lock and that the main
 * thread empties once a frame.
 */
#include "engine/loop/main_thread.h"

#include <mutex>
#include <vector>

#include "base/process_wide.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

struct Calls {
    std::mutex lock;
    std::vector<std::function<void()>> waiting;
};

}  // namespace

void RunOnMainThread(std::function<void()> call) {
    auto& calls = ProcessWide<Calls>();
    std::lock_guard guard(calls.lock);
    calls.waiting.push_back(std::move(call));
}

void RunMainThreadCalls() {
    std::vector<std::function<void()>> due;
    {
        auto& calls = ProcessWide<Calls>();
        std::lock_guard guard(calls.lock);
        // The calls run after the lock is released, so one of them may queue another without a
        // deadlock; that one lands in the emptied queue.
        due.swap(calls.waiting);
    }
    for (const auto& call : due) Guarded("a call to the main thread", call);
}

}  // namespace Vellmoor::engine
