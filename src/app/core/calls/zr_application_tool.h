// Other names for CallAfter(), which new code uses itself.
#pragma once

#include <functional>
#include <memory>

namespace Vellmoor {

class ZRApplicationTool {
  public:
    // After so many seconds of game time; without any, at once.
    static void CallWithDelay(std::function<void()> callback, float time);
    // After the next fixed step. While game time stands still there is none, and the call comes at once.
    static void CallInNextframe(std::function<void()> callback);
    // The same, but this one waits until time goes on.
    static void CallInNextframeWithoutTimeScale(std::function<void()> callback);

    template <class Owner>
    static void CallWithDelay(Owner* owner, std::function<void()> callback, float time) {
        CallWithDelay(WhileAlive(owner->Life(), std::move(callback)), time);
    }
    template <class Owner>
    static void CallInNextframe(Owner* owner, std::function<void()> callback) {
        CallInNextframe(WhileAlive(owner->Life(), std::move(callback)));
    }
    template <class Owner>
    static void CallInNextframeWithoutTimeScale(Owner* owner, std::function<void()> callback) {
        CallInNextframeWithoutTimeScale(WhileAlive(owner->Life(), std::move(callback)));
    }

  private:
    static std::function<void()> WhileAlive(std::weak_ptr<void> owner, std::function<void()> callback);
};

}  // namespace Vellmoor
