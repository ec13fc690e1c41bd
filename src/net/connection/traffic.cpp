/*
 * Counts messages and bytes for each direction, and passes each count on to whole_, if there is
 * one, so that a connection's traffic also adds up in the process-wide sum.
 */
#include "net/connection/traffic.h"

#include "base/process_wide.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

Traffic& Traffic::OfAllConnections() {
    return ProcessWide<Traffic>();
}

void Traffic::CountSent(size_t bytes) {
    sent_.Count(bytes);
    if (whole_ != nullptr) whole_->CountSent(bytes);
}

void Traffic::CountReceived(size_t bytes) {
    received_.Count(bytes);
    if (whole_ != nullptr) whole_->CountReceived(bytes);
}

void Traffic::Direction::Count(size_t size) {
    ++messages;
    bytes += static_cast<int64_t>(size);
}

std::string Traffic::Direction::Size() const {
    return StringExt::ToMBKBB(bytes);
}

}  // namespace Vellmoor
