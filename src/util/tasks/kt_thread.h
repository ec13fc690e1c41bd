// All background work starts here: under a name, counted by KTThreadCounter while it runs, and with its
// errors logged instead of ending the process. Without a memo it is named after the method that starts it.
#pragma once

#include <functional>
#include <string>
#include <thread>

#include "util/tasks/calling_method.h"

namespace Vellmoor {

// A thread of its own, for work that goes on as long as its owner.
class KTThread {
  public:
    KTThread() = default;
    // Waits for the thread's end, unless it is that very thread that lets go of its owner.
    ~KTThread();
    KTThread(const KTThread&) = delete;

    // Once.
    void Start(std::function<void()> action, std::string memo = GetCallingClassAndMethodName());

  private:
    std::thread thread_;
};

// The shared threads, for single jobs.
class KTThreadPool {
  public:
    static void QueueAction(std::function<void()> action, std::string memo = GetCallingClassAndMethodName());
};

class KTThreadWrapper {
  public:
    // The start routine for a thread that somebody else makes.
    static std::function<void()> WrapThreadStart(std::function<void()> action,
                                                 std::string memo = GetCallingClassAndMethodName());
};

}  // namespace Vellmoor
