// Renews the player's session after a break: the key, what the server wants of its clients, the login and the
// role. Also what the server tells all players.
#pragma once

#include <functional>
#include <string>

#include "online/session/server_tools.h"

namespace Vellmoor::ServerTools {

// Calls back once the role is selected again. The error ClientException means that it is no use trying again:
// the player has to log in himself, or can't.
void Reconnect(const std::function<void()>& callback, const Failure& failure);
// The steps of it: 0 when the server still knows the key ...
void ReconnectKey(const std::function<void(int32_t result)>& callback, const Failure& failure);
// ... and all that follows.
void AfterReconnect(const std::function<void()>& callback, const Failure& failure);

// A later listener replaces the earlier one.
void RegisterBroadcastListener(const std::function<void(const std::string& message, int32_t type)>& callback);

}  // namespace Vellmoor::ServerTools
