// The server that the player's settings name, and the keys by which it and the game know each other. A player
// who has named none plays alone, on a server that the game runs for him.
#pragma once

#include <functional>
#include <string>

#include "util/pack/rsa_key.h"

namespace Vellmoor {

class PlayerServer {
  public:
    // Settings of the device.
    static constexpr const char* INDEXSERVER_ADDR = "INDEXSERVER_ADDR";  // "host" or "host:port"
    static constexpr const char* SERVER_PUBLIC_KEY = "SERVER_PUBLIC_KEY";
    static constexpr const char* CLIENT_KEY = "CLIENT_KEY";  // both parts in Base64, made at the first start

    static bool IsAlone();
    // A player's own server takes a moment to start. Let it begin before anybody asks for it.
    static void Prepare();
    // "host:port" of the index server, or nothing when the player's own server can't be started.
    static void Find(std::function<void(const std::string& address)> callback);

    static std::string PublicKey();
    static RsaKey ClientKey();
};

}  // namespace Vellmoor
