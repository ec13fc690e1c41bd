/*
 * Keeps the opener that the boot installs in one process-wide place; ask IsThere before Open,
 * since calling an empty std::function throws.
 */
#include "log/cloud/cloud_output.h"

#include "base/process_wide.h"

namespace Vellmoor {

namespace {

struct Installed {
    CloudOutput::Opener opener;
};

}  // namespace

void CloudOutput::Install(Opener opener) {
    ProcessWide<Installed>().opener = std::move(opener);
}
bool CloudOutput::IsThere() {
    return ProcessWide<Installed>().opener != nullptr;
}
std::shared_ptr<CloudOutput> CloudOutput::Open(const std::string& store) {
    return ProcessWide<Installed>().opener(store);
}

}  // namespace Vellmoor
