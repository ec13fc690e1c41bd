// Makes an action from its number: one of the framework's own, or one of the rows that the application's
// context names. The framework's own come first.
#pragma once

#include <cstdint>
#include <functional>

#include "base/shared.h"
#include "net/actions/game_action.h"

namespace Vellmoor {

class IActionClientConfig;

// Main thread only.
class ActionFactory {
  public:
    using Maker = std::function<Shared<GameAction>()>;
    static void RegisterOverrideAction(int32_t actionId, Maker make);
    template <class Action>
    static void RegisterOverrideAction(int32_t actionId) {
        RegisterOverrideAction(actionId, [] { return MakeShared<Action>(); });
    }

    // An error for a number that nobody knows.
    static Shared<GameAction> Create(ActionRequest request, const IActionClientConfig& config);

    // Hears all actions of that number that servers send unasked. A later listener replaces the earlier one.
    static void ListenToPushes(int32_t actionId, ActionCallback listener);
    static Shared<GameAction> CreatePushed(int32_t actionId, const IActionClientConfig& config);
};

}  // namespace Vellmoor
