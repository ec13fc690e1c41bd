#include "attic/calls/kt_call_tracer.h"

#include "base/process_wide.h"
#include "log/kt_log_manager.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

std::map<std::string, int>& Counts() {
    struct Calls {
        std::map<std::string, int> counts;
    };
    return ProcessWide<Calls>().counts;
}

}  // namespace

void KTCallTracer::AddCount(const std::string& key) {
    ++Counts()[key];
}

void KTCallTracer::Info(IKTLogger& logger) {
    std::vector<std::pair<std::string, int>> sorted(Counts().begin(), Counts().end());
    std::ranges::sort(sorted, std::greater(), &std::pair<std::string, int>::second);
    std::vector<std::string> lines;
    for (const auto& [key, count] : sorted) lines.push_back(StringExt::f("[{0}]:[{1}]", key, count));
    logger.Info(StringExt::JoinC(lines, "\n"));
}

void KTCallTracer::Clear() {
    Counts().clear();
}

}  // namespace Vellmoor
