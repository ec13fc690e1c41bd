// What the operations of ServerTools remember of the player's session, also from one connection to the next.
#pragma once

#include <string>

#include "base/text.h"

namespace Vellmoor {

struct ServerSession {
    static ServerSession& Current();

    std::string sid;  // by which the server knows the key of this session

    // The login, which a reconnect repeats.
    Text userName;
    std::string token;
    std::string runtimeDataToken;  // goes with everything that the account saves
    // Another device took the account, or the server closed it.
    bool isAccountLost = false;

    // The role that plays.
    int32_t roleIndex = 0, roleId = 0;

    // Another name has other tokens.
    void SetUserName(const Text& name);
    void ForgetTokens();
};

}  // namespace Vellmoor
