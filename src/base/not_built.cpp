/*
 * Notes each call to an unwritten body in one process-wide list, then throws if the calling thread
 * has a live EndAtNotBuilt, so the call is counted either way.
 */
#include "base/not_built.h"

#include <cstdio>
#include <mutex>

#include "base/process_wide.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

std::string CallText(const std::string& operation, const Values& arguments) {
    std::vector<std::string> texts;
    for (const auto& argument : arguments) texts.push_back(argument.ToText());
    return operation + "(" + Join(texts, ", ") + ")";
}

}  // namespace

void NotBuiltList::Report(const std::string& operation, const Values& arguments) {
    // Both callbacks run while NotBuilt() holds its lock, which is not recursive, so neither may
    // call NotBuilt() itself.
    if (listener) listener(CallText(operation, arguments));
    if (++called_[operation] > 1) return;
    auto line = "not built yet: " + operation;
    if (output) {
        output(line);
    } else {
        std::fprintf(stderr, "%s\n", line.c_str());
    }
}

void NotBuilt(const std::string& operation, const Values& arguments) {
    static std::mutex lock;
    {
        std::lock_guard guard(lock);
        ProcessWide<NotBuiltList>().Report(operation, arguments);
    }
    if (EndAtNotBuilt::IsWanted()) throw NotBuiltError("not built yet: " + operation);
}

}  // namespace Vellmoor
