// How the game asks its server. Every operation sends one numbered action over Net::Instance() and hands what
// comes back to its callback, on the main thread and in a later frame:
//     ServerTools::GetRoleIdByRoleIndex(1, [](int32_t roleId) { Enter(roleId); }, tellThePlayer);
// The operations stand by subject: session.h, accounts.h, saves.h, reconnect.h.
#pragma once

#include "net/actions/action_request.h"

namespace Vellmoor::ServerTools {

// Told when there will be no answer, or when it was turned down; the default error handler hears of it, too.
using Failure = ActionErrorCallback;

// Without a client the request has failed.
void Send(ActionRequest request);
void SendInActionQueue(ActionRequest request);

}  // namespace Vellmoor::ServerTools
