// The one object of a class, made when it is first used and living as long as the process:
//     class PlatformMsgManager : public KTSingleton<PlatformMsgManager> { ... };
//     PlatformMsgManager::Instance()->Warmup();
// Making another one beside it is an error.
#pragma once

#include <atomic>

#include "base/process_wide.h"
#include "base/shared.h"
#include "util/container/singleton_mb.h"

namespace Vellmoor {

namespace detail {

template <class T>
struct OnlyInstance {
    OnlyInstance() : object(MakeShared<T>()) { exists = true; }
    ~OnlyInstance() { exists = false; }

    Shared<T> object;
    static inline std::atomic<bool> exists = false;
};

}  // namespace detail

template <class T>
class KTSingleton {
  public:
    static const Shared<T>& Instance() { return ProcessWide<detail::OnlyInstance<T>>().object; }

  protected:
    KTSingleton() {
        if (detail::OnlyInstance<T>::exists) detail::RefuseSecondInstance("KTSingleton", typeid(T));
    }
};

// One that is known only by its interface.
template <class T, class TAs>
class SingletonI : public TAs {
  public:
    static Shared<TAs> Instance() { return ProcessWide<detail::OnlyInstance<T>>().object; }

  protected:
    SingletonI() {
        if (detail::OnlyInstance<T>::exists) detail::RefuseSecondInstance("SingletonI", typeid(T));
    }
};

}  // namespace Vellmoor
