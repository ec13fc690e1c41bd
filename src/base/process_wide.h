// Everything that lives as long as the process (event boards, registries, caches) is made and found here.
// A test clears it in one call and starts as clean as a new process.
#pragma once

#include <atomic>
#include <memory>

namespace Vellmoor {

namespace detail {
using ProcessWideSlot = std::atomic<std::shared_ptr<void>*>;
std::shared_ptr<void>& FillProcessWideSlot(ProcessWideSlot& slot, std::shared_ptr<void> (*make)());
}  // namespace detail

// The process's one object of class T, made at the first call: ProcessWide<EventBoard>().Invoke(...).
template <class T>
T& ProcessWide() {
    static detail::ProcessWideSlot slot = nullptr;
    auto* made = slot.load(std::memory_order_acquire);
    if (made == nullptr) {
        made = &detail::FillProcessWideSlot(slot, [] { return std::shared_ptr<void>(std::make_shared<T>()); });
    }
    return *static_cast<T*>(made->get());
}

// Destroys all of them, the newest first. References to them end here.
void ClearProcessWide();

}  // namespace Vellmoor
