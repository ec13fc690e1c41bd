/*
 * Keeps a process-wide list of words in the order they were added, and joins them anew for each
 * answer.
 */
#include "env/kt_special_version_info.h"

#include "base/process_wide.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

std::vector<std::string>& Descs() {
    // A local type gives this list its own key in ProcessWide.
    struct List {
        std::vector<std::string> descs;
    };
    return ProcessWide<List>().descs;
}

}  // namespace

std::string KTSpecialVersionInfo::Info() {
    return Join(Descs(), "|");
}

std::string KTSpecialVersionInfo::Add(const std::string& newDesc) {
    Descs().push_back(newDesc);
    return Info();
}

std::string KTSpecialVersionInfo::Replace(const std::string& oldDesc, const std::string& newDesc) {
    auto found = std::ranges::find(Descs(), oldDesc);
    // An unknown old word makes this an Add; of equal words only the first is replaced.
    if (found == Descs().end()) return Add(newDesc);
    *found = newDesc;
    return Info();
}

}  // namespace Vellmoor
