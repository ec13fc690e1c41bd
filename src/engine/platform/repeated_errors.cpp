/*
 * Counts exceptions by place and message for the whole process, and logs only some of them. Both
 * the counting and the logging throw the current exception again to read it, so it must still be
 * in handling.
 */
#include "engine/platform/repeated_errors.h"

#include "base/process_wide.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

struct ErrorCounts {
    std::mutex lock;
    std::map<std::pair<std::string, std::string>, int64_t> counts;  // by place and message
};

std::string CurrentMessage() {
    try {
        throw;
    } catch (const std::exception& error) {
        return error.what();
    } catch (...) {
        return "";
    }
}

int64_t Count(std::string_view where) {
    auto& errors = ProcessWide<ErrorCounts>();
    std::lock_guard guard(errors.lock);
    return ++errors.counts[{std::string(where), CurrentMessage()}];
}

// 100 goes to 10 and then 1, 20 stops at 2. The count must not be 0, which would loop forever.
bool IsPowerOfTen(int64_t count) {
    while (count % 10 == 0) count /= 10;
    return count == 1;
}

}  // namespace

void LogRepeatedError(std::string_view where) {
    int64_t count = Count(where);
    if (count == 1) return LogCurrentError(where);
    if (IsPowerOfTen(count))
        LogCurrentError(std::string(where) + ", " + std::to_string(count) + " times by now");
}

}  // namespace Vellmoor::engine
