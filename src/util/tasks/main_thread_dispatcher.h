// The service through which the network and other background work reaches the main thread.
#pragma once

#include <functional>

namespace Vellmoor {

class IMainThreadDispatcher {
  public:
    virtual ~IMainThreadDispatcher() = default;
    // From any thread; the action runs in the next frame.
    virtual void Post(std::function<void()> action) = 0;
};

class MainThreadPosterByDispatcher : public IMainThreadDispatcher {
  public:
    void Post(std::function<void()> action) override;
};

}  // namespace Vellmoor
