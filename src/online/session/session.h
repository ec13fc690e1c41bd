// Opens a session: first with the index server, which lists the game servers, then with one of those. Both
// sides agree on a key, and the game server tells what it wants of its clients and what time it is.
//     ServerTools::ConnectIndexServer([](int result) { result == 0 ? ReadServerList() : AskToRetry(); });
#pragma once

#include <functional>
#include <string>

#include "base/date_time.h"
#include "online/session/server_tools.h"

namespace Vellmoor::ServerTools {

// Finds the player's index server, or starts one for him alone. 0: the session is open; -1: it can't be.
void ConnectIndexServer(std::function<void(int result)> callback);
// Only an enciphered list comes from the server for certain: anybody on the way can write a plain one.
void GetServerList(std::function<void(const std::string& xml, bool isEnciphered)> callback,
                   Failure failure = {});
void SelectServer(const std::string& serverAddr, std::function<void()> callback, Failure failure = {});

// The steps of it.
void GetKey(std::function<void(int result)> callback, Failure failure = {});
// Takes over what the server wants of its clients. A player whose game is too old for it is told so first.
void GetConfig(std::function<void()> callback, Failure failure = {});
void ServerTime(std::function<void(DateTime time)> callback, Failure failure = {});

}  // namespace Vellmoor::ServerTools
