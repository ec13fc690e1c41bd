// The one object of a plain class, made when anyone, on any thread, first asks for it:
//     class ZREventSystem : public Singleton<ZREventSystem> {
//         friend Singleton<ZREventSystem>;
//         ZREventSystem() = default;  // nobody else can make one
//     };
//     ZREventSystem::Instance()->Send(ZREventID::UI);
#pragma once

#include <mutex>

#include "base/process_wide.h"
#include "base/shared.h"

namespace Vellmoor {

template <class T>
class Singleton {
  public:
    static Shared<T> Instance() {
        static_assert(!std::is_default_constructible_v<T>,
                      "the constructor of a singleton must not be public");
        auto& only = ProcessWide<Only>();
        std::lock_guard guard(only.lock);
        if (!only.instance) {
            Shared<T> made = std::shared_ptr<T>(new T);
            made->OnSingletonInit();
            only.instance = made;
        }
        return only.instance;
    }

    // Forgets this object; who asks next gets a new one.
    virtual void Dispose() {
        auto& only = ProcessWide<Only>();
        std::lock_guard guard(only.lock);
        only.instance = nullptr;
    }
    virtual void OnSingletonInit() {}
    virtual ~Singleton() = default;

  private:
    struct Only {
        std::recursive_mutex lock;
        Shared<T> instance;
    };
};

}  // namespace Vellmoor
