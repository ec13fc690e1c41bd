// A body that is still to be written says so: NotBuilt("HallvarSystem.EnterLineage").
// The first call of each name is logged, and all are counted, so that no gap can pass for a success.
#pragma once

#include <functional>
#include <map>
#include <string>

namespace Vellmoor {

class NotBuiltList {
 public:
    void Report(const std::string& operation);
    // Operation and how often it was called.
    const std::map<std::string, int>& Called() const { return called_; }

    // Where the first call of each name is written; the error stream until a log takes over.
    std::function<void(const std::string& line)> output;

 private:
    std::map<std::string, int> called_;
};

void NotBuilt(const std::string& operation);

}  // namespace Vellmoor
