// Counts by name which background work is running, so that the program can tell at its end what still is.
#pragma once

#include <string>

namespace Vellmoor {

class KTThreadCounter {
  public:
    static void ThreadEnter(const std::string& name);
    // An exit without its enter is an error.
    static void ThreadExit(const std::string& name);

    // How many names were ever seen; one whose work has ended stays, with the count 0.
    static int Running();
    static std::string RunningThreads();  // "[name]:count", one a line
    // `pre` and the entries with `pin` between them, or the default when there are none.
    static std::string DumpRunningThread(const std::string& pre, const std::string& pin,
                                         const std::string& defaultValue);
};

}  // namespace Vellmoor
