#include "net/actions/action_names.h"

#include "base/process_wide.h"
#include "util/container/container.h"

namespace Vellmoor {

namespace {

struct KnownNames {
    KnownNames() {
        auto given = Container::TryResolveNamed<ActionNameDict>("ActionNameDict");
        if (given) names.insert(given->begin(), given->end());
    }
    ActionNameDict names{{1, "心跳包"},      {3, "RPC"},      {5, "DevTest"},
                         {6, "DevTestAuth"}, {7, "PushDown"}, {9, "PushUp"}};
};

}  // namespace

std::string GetActionName(int32_t actionId) {
    const auto& names = ProcessWide<KnownNames>().names;
    auto found = names.find(actionId);
    return found == names.end() ? "" : found->second;
}

}  // namespace Vellmoor
