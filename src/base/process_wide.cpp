#include "base/process_wide.h"

#include <algorithm>
#include <mutex>
#include <optional>
#include <vector>

namespace Vellmoor {

namespace {

struct Made {
    detail::ProcessWideSlot* slot;
    std::shared_ptr<void> object;
    bool endsFirst;
};

// Re-entrant: the constructor of one process-wide object may ask for another.
std::recursive_mutex& Lock() {
    static std::recursive_mutex lock;
    return lock;
}

std::vector<Made>& AllMade() {
    static auto* all = new std::vector<Made>;  // outlives every static object that still asks for one
    return *all;
}

std::optional<Made> TakeNext() {
    std::lock_guard guard(Lock());
    auto& all = AllMade();
    if (all.empty()) return std::nullopt;
    auto next = std::find_if(all.rbegin(), all.rend(), [](const Made& made) { return made.endsFirst; });
    if (next == all.rend()) next = all.rbegin();
    Made taken = std::move(*next);
    all.erase(std::next(next).base());
    return taken;
}

}  // namespace

void* detail::FillProcessWideSlot(ProcessWideSlot& slot, std::shared_ptr<void> (*make)(), bool endsFirst) {
    std::lock_guard guard(Lock());
    if (void* made = slot.load(std::memory_order_acquire)) return made;
    auto object = make();
    void* result = object.get();
    AllMade().push_back({&slot, std::move(object), endsFirst});
    slot.store(result, std::memory_order_release);
    return result;
}

void ClearProcessWide() {
    // Each is destroyed without the lock: a thread that it waits for may still ask for others, or for itself.
    while (auto next = TakeNext()) {
        next->object.reset();
        next->slot->store(nullptr, std::memory_order_release);
    }
}

}  // namespace Vellmoor
