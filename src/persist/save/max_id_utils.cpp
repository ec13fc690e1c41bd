#include "persist/save/max_id_utils.h"

#include "base/process_wide.h"
#include "persist/save/saveable.h"

namespace Vellmoor {

namespace {

struct HighestIds {
    MaxIDUtils::Counts counts;
};

MaxIDUtils::Counts& Counts() { return ProcessWide<HighestIds>().counts; }

}  // namespace

int32_t MaxIDUtils::SafetGetNextID(const SaveClass& saveClass) { return ++Counts()[saveClass.fullName]; }

void MaxIDUtils::ResetMaxID(const SaveClass& saveClass, int32_t id) {
    int32_t& highest = Counts()[saveClass.fullName];
    highest = std::max(highest, id);
}

void MaxIDUtils::Reset() { Counts().clear(); }

MaxIDUtils::Counts MaxIDUtils::Take() { return std::exchange(Counts(), {}); }

void MaxIDUtils::Put(Counts counts) { Vellmoor::Counts() = std::move(counts); }

}  // namespace Vellmoor
