#include "net/actions/action_factory.h"

#include <algorithm>

#include "base/process_wide.h"
#include "net/actions/row_action.h"
#include "net/client/action_client_context.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

struct KnownActions {
    std::map<int32_t, ActionFactory::Maker> overrides;
    std::map<int32_t, ActionCallback> pushListeners;
};

Shared<GameAction> Make(int32_t actionId, const IActionClientConfig& config) {
    const auto& overrides = ProcessWide<KnownActions>().overrides;
    if (auto own = overrides.find(actionId); own != overrides.end()) return own->second();

    auto rows = config.ActionAssembly();
    auto row =
        std::find_if(rows.begin(), rows.end(), [&](const ActionRow& one) { return one.id == actionId; });
    if (row != rows.end()) return MakeShared<RowAction>(*row);
    throw Error(
        StringExt::f("无法创建实例。无法找到类型 [{0}]", StringExt::f(config.ActionTypeFormat(), actionId)));
}

}  // namespace

void ActionFactory::RegisterOverrideAction(int32_t actionId, Maker make) {
    ProcessWide<KnownActions>().overrides[actionId] = std::move(make);
}

Shared<GameAction> ActionFactory::Create(ActionRequest request, const IActionClientConfig& config) {
    auto action = Make(request.actionId, config);
    action->Request = std::move(request);
    return action;
}

void ActionFactory::ListenToPushes(int32_t actionId, ActionCallback listener) {
    ProcessWide<KnownActions>().pushListeners[actionId] = std::move(listener);
}

Shared<GameAction> ActionFactory::CreatePushed(int32_t actionId, const IActionClientConfig& config) {
    const auto& listeners = ProcessWide<KnownActions>().pushListeners;
    auto listener = listeners.find(actionId);
    return Create(
        {.actionId = actionId, .callback = listener == listeners.end() ? nullptr : listener->second}, config);
}

}  // namespace Vellmoor
