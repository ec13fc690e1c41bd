/*
 * Keeps one session for the whole process, and drops both tokens when the user name changes.
 */
#include "online/session/server_session.h"

#include "base/process_wide.h"

namespace Vellmoor {

ServerSession& ServerSession::Current() {
    return ProcessWide<ServerSession>();
}

void ServerSession::SetUserName(const Text& name) {
    // Compared before the name is stored: setting the same name again keeps the tokens.
    if (userName != name) ForgetTokens();
    userName = name;
}

void ServerSession::ForgetTokens() {
    token.clear();
    runtimeDataToken.clear();
}

}  // namespace Vellmoor
