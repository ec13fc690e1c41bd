/*
 * Decides by the INDEXSERVER_ADDR setting, read afresh at each call, whether the game uses a named
 * server or its own LocalServer, and gives out the address and public key to match. The game's own
 * key pair is kept in the settings as well.
 */
#include "online/servers/player_server.h"

#include "engine/platform/log.h"
#include "engine/platform/settings.h"
#include "online/servers/local_server.h"
#include "util/pack/base64.h"

namespace Vellmoor {

namespace {

constexpr const char* indexServerPort = ":9003";

std::string Address() {
    return engine::Settings().GetText(PlayerServer::INDEXSERVER_ADDR);
}

}  // namespace

bool PlayerServer::IsAlone() {
    return Address().empty();
}

void PlayerServer::Prepare() {
    // The callback does nothing but must not be empty, for it gets called. A later Find() joins
    // this start.
    if (IsAlone()) LocalServer::Instance().Start([](const std::string&) {});
}

void PlayerServer::Find(std::function<void(const std::string&)> callback) {
    auto address = Address();
    if (address.empty()) return LocalServer::Instance().Start(std::move(callback));
    // "host" becomes "host:9003", while "host:80" stays as it is.
    callback(address.find(':') == address.npos ? address + indexServerPort : address);
}

// For the player's own server this is empty until Find() has called back.
std::string PlayerServer::PublicKey() {
    return IsAlone() ? LocalServer::Instance().PublicKey() : engine::Settings().GetText(SERVER_PUBLIC_KEY);
}

RsaKey PlayerServer::ClientKey() {
    auto stored = engine::Settings().GetText(CLIENT_KEY);
    std::optional<RsaKey> known;
    // One that is damaged would keep the player out of all his saves. Nobody knows him by it: it is made
    // anew.
    if (!stored.empty())
        engine::Guarded("the game's key", [&] { known = RsaKey::Read(Base64::Decode(stored)); });
    if (known) return *known;
    auto key = RsaKey::Generate();
    // The new key is returned even if it can't be stored; the next start then makes another.
    engine::Guarded("keeping the game's key",
                    [&] { engine::Settings().Set(CLIENT_KEY, Base64::Encode(key.WholeDocument())); });
    return key;
}

}  // namespace Vellmoor
