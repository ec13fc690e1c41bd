#include "base/not_built.h"

#include <cstdio>
#include <mutex>

#include "base/process_wide.h"

namespace Vellmoor {

void NotBuiltList::Report(const std::string& operation) {
    if (++called_[operation] > 1) return;
    auto line = "not built yet: " + operation;
    if (output) {
        output(line);
    } else {
        std::fprintf(stderr, "%s\n", line.c_str());
    }
}

void NotBuilt(const std::string& operation) {
    static std::mutex lock;
    std::lock_guard guard(lock);
    ProcessWide<NotBuiltList>().Report(operation);
}

}  // namespace Vellmoor
