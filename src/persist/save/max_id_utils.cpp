#include "persist/save/max_id_utils.h"

#include "base/process_wide.h"
#include "persist/save/saveable.h"

namespace Vellmoor {

namespace {

struct HighestIds {
    MaxIDUtils::Counts counts;
};

MaxIDUtils::Counts& InUse() { return ProcessWide<HighestIds>().counts; }

}  // namespace

int32_t MaxIDUtils::SafetGetNextID(const SaveClass& saveClass) { return ++InUse()[saveClass.fullName]; }

void MaxIDUtils::ResetMaxID(const SaveClass& saveClass, int32_t id) {
    int32_t& highest = InUse()[saveClass.fullName];
    highest = std::max(highest, id);
}

void MaxIDUtils::Reset() { InUse().clear(); }

MaxIDUtils::Counts MaxIDUtils::Take() { return std::exchange(InUse(), {}); }

void MaxIDUtils::Put(Counts counts) { InUse() = std::move(counts); }

}  // namespace Vellmoor
