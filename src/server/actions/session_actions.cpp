// What a client asks before anyone logs in: a cipher, the way to the game server, its settings and its clock.
#include <chrono>

#include "base/fields.h"
#include "server/actions/actions.h"
#include "server/actions/visit.h"
#include "server/data/patch_folder.h"
#include "server/data/secrets.h"
#include "util/common/xml_record.h"
#include "util/json/kt_mini_json_extensions.h"
#include "util/pack/base64.h"

namespace Vellmoor::server {

namespace {

constexpr int32_t unknownSession = 1;

struct ListedServer {
    static constexpr XmlForm xmlForm{.attributes = true};
    FIELD(Text, name);
    FIELD(Text, addr);
};
struct ServerList {
    static constexpr XmlForm xmlForm{.attributes = true, .root = "serverlist"};
    FIELD_AS("gameversion", std::vector<GameVersionInfo>, versions);
    FIELD_AS("server", std::vector<ListedServer>, servers);
};

}  // namespace

// Adds nothing to the reply.
void Actions::Heartbeat(const Visit&) {}

// Begins a session: a new key is encrypted with the client's public key, so that only the holder
// of the private one can read it. The signature lets the client check that it comes from this
// server.
void Actions::GetKey(const Visit& visit) {
    auto clientKey = RsaKey::Read(visit.request.Text("clientKey"));
    auto sessionKey = Secrets::Make();
    auto message = clientKey.Encrypt(sessionKey);
    // The signature covers the encrypted bytes themselves, not their Base64 text. The client gets
    // message, signature and session id in this order, and can name the id later in
    // ReconnectKey().
    visit.reply.Text(Base64::Encode(message))
        .Text(Base64::Encode(visit.hall.key.Sign(message)))
        .Text(visit.hall.sessions.Begin(sessionKey));
    // From now on Cipher() returns this key's cipher where it gave null before.
    visit.client->cipher.Init(sessionKey);
}

void Actions::ReconnectKey(const Visit& visit) {
    auto key = visit.hall.sessions.KeyOf(visit.request.Text("sessionId"));
    // An unknown session leaves the cipher as it was, and the client gets 1 instead of 0.
    if (key) visit.client->cipher.Init(*key);
    visit.reply.Int(key ? 0 : unknownSession);
}

void Actions::GetServerList(const Visit& visit) {
    ServerList list;
    // The list holds one version and one server, both filled in through these references.
    auto& version = list.versions.emplace_back();
    version.version = visit.hall.settings.gameVersion;
    version.patches = NewestPatches(visit.hall.settings.patchFolder);
    auto& server = list.servers.emplace_back();
    server.name = "Quillfen";
    const auto& publicAddress = visit.hall.settings.publicAddress;
    // The client can reach the one that it has come to, whatever others there are.
    server.addr = publicAddress.empty() ? visit.client->socket.OwnAddress() : publicAddress;
    visit.reply.Text(WriteXml(list));
}

void Actions::ServerTime(const Visit& visit) {
    auto now = std::chrono::system_clock::now().time_since_epoch();
    // Whole seconds since the start of 1970 in UTC; the fraction is cut off.
    visit.reply.Long(std::chrono::duration_cast<std::chrono::seconds>(now).count()).Int(0);
}

void Actions::GetConfig(const Visit& visit) {
    const auto& settings = visit.hall.settings;
    visit.reply.Text(KTMiniJsonExtensions::toJson(JsonTable{
        {"ClientVersion", settings.gameVersion},
        {"EncryptKey", settings.packKey},
        {"ServerConfig", JsonTable{{"SOCKET_CONNECT_TIMEOUT", 15}}},
    }));
}

}  // namespace Vellmoor::server
