// The process's one client, and the server that it talks to. A change of server replaces the client.
#pragma once

#include <string>

#include "net/client/i_action_client.h"

namespace Vellmoor::Net {

// Empty before the first server, and after DestroyInstance().
const Shared<IActionClient>& Instance();
const std::string& URL();  // "host:port"

// Nobody hears any more of what the client before was asked for.
void ResetURL(const std::string& url);
void RecreateInstance();
// Whatever was under way has failed.
void DestroyInstance(const std::string& reason);

}  // namespace Vellmoor::Net
