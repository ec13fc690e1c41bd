// Guards for what must happen only once, whoever comes first.
#pragma once

#include <functional>
#include <mutex>
#include <string>

#include "base/errors.h"
#include "base/process_wide.h"
#include "util/tasks/interlocked_flag.h"

namespace Vellmoor {

class OneTimeRunHelper {
  public:
    // Runs the action the first time, and never again, even if it fails. Other threads wait for its end.
    void TryRunOnce(const std::function<void()>& action) {
        std::lock_guard guard(lock_);
        if (hasRun_.TrySetFlag()) action();
    }

  private:
    std::recursive_mutex lock_;  // the action may come here again
    InterlockedFlag hasRun_;
};

// BootOnly<PackReader>::Booted() is false the first time it is asked, and true from then on.
template <class T>
class BootOnly {
  public:
    static bool Booted() { return !ProcessWide<BootOnly>().booted_.TrySetFlag(); }

  private:
    InterlockedFlag booted_;
};

// A second start is a mistake of the caller.
class StartStopHelper {
  public:
    void Start_ExceptionIfStarted(const std::string& message) {
        if (!started_.TrySetFlag()) throw Error(message);
    }

  private:
    InterlockedFlag started_;
};

}  // namespace Vellmoor
