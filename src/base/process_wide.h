// Everything that lives as long as the process (event boards, registries, caches) is made and found here.
// A test clears it in one call and starts as clean as a new process.
// A class that runs threads says `using EndsFirst = void;`: they end before anything that they may still use.
#pragma once

#include <atomic>
#include <memory>

namespace Vellmoor {

namespace detail {
using ProcessWideSlot = std::atomic<void*>;
void* FillProcessWideSlot(ProcessWideSlot& slot, std::shared_ptr<void> (*make)(), bool endsFirst);
}  // namespace detail

// The process's one object of class T, made at the first call: ProcessWide<EventBoard>().Invoke(...).
template <class T>
T& ProcessWide() {
    static detail::ProcessWideSlot slot = nullptr;
    void* made = slot.load(std::memory_order_acquire);
    if (made == nullptr) {
        constexpr bool endsFirst = requires { typename T::EndsFirst; };
        made = detail::FillProcessWideSlot(
            slot, [] { return std::shared_ptr<void>(std::make_shared<T>()); }, endsFirst);
    }
    return *static_cast<T*>(made);
}

// Destroys all of them: those with threads first, then the newest. References to them end here.
void ClearProcessWide();

}  // namespace Vellmoor
