/*
 * Keeps one count per name in a process-wide table whose lock is taken by each access, so calls
 * may come from different threads. Entering raises the count and exiting lowers it, but the entry
 * itself is never removed. The reports therefore list finished names along with active ones.
 */
#include "util/tasks/kt_thread_counter.h"

#include <map>
#include <mutex>

#include "base/errors.h"
#include "base/process_wide.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

struct ThreadCounts {
    std::mutex lock;
    std::map<std::string, int> counts;
};

}  // namespace

void KTThreadCounter::ThreadEnter(const std::string& name) {
    auto& table = ProcessWide<ThreadCounts>();
    std::lock_guard guard(table.lock);
    // A new name is inserted with 0 and so becomes 1 here.
    ++table.counts[name];
}

void KTThreadCounter::ThreadExit(const std::string& name) {
    auto& table = ProcessWide<ThreadCounts>();
    std::lock_guard guard(table.lock);
    auto entry = table.counts.find(name);
    if (entry == table.counts.end()) throw Error("OV编程错误，ThreadExit中找不到[" + name + "]");
    // Keeps a count from going negative when a known name exits more often than it entered.
    if (entry->second == 0) throw Error("OV编程错误，ThreadExit[" + name + "]<0");
    --entry->second;
}

int KTThreadCounter::Running() {
    auto& table = ProcessWide<ThreadCounts>();
    std::lock_guard guard(table.lock);
    // Entries, not the sum of their counts: "A" running twice and "B" finished give 2.
    return static_cast<int>(table.counts.size());
}

std::string KTThreadCounter::RunningThreads() {
    return DumpRunningThread("", "\r\n", "");
}

std::string KTThreadCounter::DumpRunningThread(const std::string& pre, const std::string& pin,
                                               const std::string& defaultValue) {
    auto& table = ProcessWide<ThreadCounts>();
    std::lock_guard guard(table.lock);
    // The default stands alone here, without `pre`.
    if (table.counts.empty()) return defaultValue;
    std::vector<std::string> entries;
    // The map yields names in sorted order; with ", " as `pin` the result looks like "[A]:2,
    // [B]:0".
    for (const auto& [name, count] : table.counts)
        entries.push_back("[" + name + "]:" + std::to_string(count));
    return pre + Join(entries, pin);
}

}  // namespace Vellmoor
