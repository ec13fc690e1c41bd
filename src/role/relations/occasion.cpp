/*
 * Keeps the occasions under way as a chain: each puts itself innermost and its destructor restores
 * the one around it, so they must end in reverse order, as locals do.
 */
#include "role/relations/occasion.h"

#include "base/process_wide.h"

namespace Vellmoor {

namespace {

struct GoingOn {
    const Occasion* innermost = nullptr;
};

}  // namespace

Occasion::Occasion(std::string told) : Occasion([told = std::move(told)](const RoleSP&) { return told; }) {}

Occasion::Occasion(Told told)
    : told_(std::move(told)), around_(std::exchange(ProcessWide<GoingOn>().innermost, this)) {}

Occasion::~Occasion() {
    ProcessWide<GoingOn>().innermost = around_;
}

std::string Occasion::ToldBy(const RoleSP& role) {
    const auto* occasion = ProcessWide<GoingOn>().innermost;
    // Only the innermost is asked, even if its answer is empty.
    return occasion ? occasion->told_(role) : "";
}

}  // namespace Vellmoor
