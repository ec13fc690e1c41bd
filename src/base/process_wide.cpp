#include "base/process_wide.h"

#include <mutex>
#include <vector>

namespace Vellmoor {

namespace {

struct Made {
    detail::ProcessWideSlot* slot;
    std::unique_ptr<std::shared_ptr<void>> object;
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

}  // namespace

std::shared_ptr<void>& detail::FillProcessWideSlot(ProcessWideSlot& slot, std::shared_ptr<void> (*make)()) {
    std::lock_guard guard(Lock());
    if (auto* made = slot.load(std::memory_order_acquire)) return *made;
    auto object = std::make_unique<std::shared_ptr<void>>(make());
    auto& result = *object;
    AllMade().push_back({&slot, std::move(object)});
    slot.store(&result, std::memory_order_release);
    return result;
}

void ClearProcessWide() {
    std::lock_guard guard(Lock());
    while (!AllMade().empty()) {
        Made newest = std::move(AllMade().back());
        AllMade().pop_back();
        newest.object->reset();
        newest.slot->store(nullptr, std::memory_order_release);
    }
}

}  // namespace Vellmoor
