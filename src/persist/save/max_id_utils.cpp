#include "persist/save/max_id_utils.h"

#include "base/process_wide.h"
#include "persist/save/gen_all_ids.h"

namespace Vellmoor {

namespace {

struct IdsInUse {
    MaxIDUtils::HighestIds highest;
};

SaveableNumberDictionary<int32_t>* StoreOf(Saveable& root) {
    auto* store = dynamic_cast<IMaxIDStore*>(&root);
    return store == nullptr ? nullptr : &store->MaxIDDictSharedByAllSPojoRoot();
}

}  // namespace

MaxIDUtils::HighestIds& MaxIDUtils::InUse() {
    return ProcessWide<IdsInUse>().highest;
}

void MaxIDUtils::ResetMaxID(const std::string& saveClass, int32_t id) {
    auto& highest = InUse()[saveClass];
    highest = std::max(highest, id);
}

void MaxIDUtils::StoreIn(Saveable& root) {
    auto* store = StoreOf(root);
    if (store == nullptr) return;
    GenAllIDs(root);
    for (const auto& [saveClass, highest] : InUse()) store->Set(saveClass, highest);
}

void MaxIDUtils::RaiseFrom(Saveable& root) {
    auto* store = StoreOf(root);
    if (store == nullptr) return;
    for (auto [saveClass, highest] : *store) ResetMaxID(std::string(saveClass), store->Get(saveClass));
}

}  // namespace Vellmoor
