// Runs an action when it goes out of scope, however that happens. Held by a std::shared_ptr, it runs the
// action when the last holder lets go.
#pragma once

#include <functional>

namespace Vellmoor {

class [[nodiscard]] DisposeHelper {
  public:
    explicit DisposeHelper(std::function<void()> onDispose) : onDispose_(std::move(onDispose)) {}
    DisposeHelper(DisposeHelper&& other) noexcept : onDispose_(std::exchange(other.onDispose_, nullptr)) {}
    ~DisposeHelper() { Dispose(); }

    // Earlier than its end; the action runs only once. Its error is logged.
    void Dispose();

  private:
    std::function<void()> onDispose_;
};

}  // namespace Vellmoor
