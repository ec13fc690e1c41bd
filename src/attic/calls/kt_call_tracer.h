// Counts by name how often something happens, for whoever looks for what is called too much. Main thread
// only.
#pragma once

#include <string>

namespace Vellmoor {

class IKTLogger;

class KTCallTracer {
  public:
    static void AddCount(const std::string& key);
    static void Info(IKTLogger& logger);  // one line for each name, the most frequent first
    static void Clear();
};

}  // namespace Vellmoor
