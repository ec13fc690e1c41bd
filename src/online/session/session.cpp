/*
 * Opens sessions as a chain of actions, in which the callback of one sends the next. For the index
 * server that is the search for its address, a new client and GetKey(); for a game server a new
 * client, GetKey(), GetConfig() and ServerTime(). On the way the chain fills the state that others
 * read: the client's key, the session's sid, the server's config and the clock. A callback that
 * can't accept its answer throws AnswerRefused.
 */
#include "online/session/session.h"

#include <algorithm>

#include "base/utf8.h"
#include "env/game_settings.h"
#include "online/servers/player_server.h"
#include "online/servers/server_list_info.h"
#include "online/session/kt_time_helper.h"
#include "online/session/net.h"
#include "online/session/server_config.h"
#include "online/session/server_session.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/container/kt_utils.h"
#include "util/json/kt_mini_json_extensions.h"
#include "util/pack/base64.h"
#include "util/pack/tdes.h"

namespace Vellmoor {

namespace {

void TellThatTheClientIsOutdated(std::function<void()> callback) {
    UIUtility::OpenSystemPopUpPanel2SingleSelectFormRes("当前客户端已过期，请尽快更新客户端", "知道了",
                                                        std::move(callback));
}

// The server signs the session's key, and enciphers it for this client alone.
std::string ReadSessionKey(const ActionResult& reply, const RsaKey& own) {
    // The signature covers the message as it was sent, so it is checked before the own key
    // deciphers anything. A FormatError on the way is logged and ends in the same refusal as a
    // signature that doesn't fit.
    try {
        auto message = Base64::Decode(reply.Get<std::string>("key"));
        auto signature = Base64::Decode(reply.Get<std::string>("signature"));
        if (RsaKey::Read(PlayerServer::PublicKey()).Verify(message, signature)) {
            return own.Decrypt(message);
        }
    } catch (const FormatError& error) {
        KTUtils::LogError("Get Key Error! {0}", {error.what()});
    }
    throw AnswerRefused("Get Key Error!");
}

bool IsSupported(const std::string& versions) {
    // A server that names no versions takes every one.
    if (versions.empty() || versions == GameSettings::GAME_VERSION) return true;
    auto pieces = Split(versions, ";");
    // Whole pieces are compared: "1.2;1.3" admits 1.3, but not 1.30.
    return std::find(pieces.begin(), pieces.end(), GameSettings::GAME_VERSION) != pieces.end();
}

}  // namespace

void ServerTools::ConnectIndexServer(std::function<void(int)> callback) {
    PlayerServer::Find([callback](const std::string& address) {
        // No address was found, so the client that there may be stays as it is.
        if (address.empty()) return callback(-1);
        Net::ResetURL(address);
        KTUtils::Log("Connecting Index Server : " + address);
        // Failures of the key exchange arrive as -1 as well, so the caller needs no second
        // callback.
        GetKey(callback, [callback](ErrorCode, const std::string&) { callback(-1); });
    });
}

void ServerTools::GetKey(std::function<void(int)> callback, Failure failure) {
    // A second game that starts for the first time, too, may store another one meanwhile.
    auto own = PlayerServer::ClientKey();
    Send({.actionId = 101,
          .param = {{"clientKey", own.PublicDocument()}},
          .callback =
              [own, callback](const ActionResult& reply) {
                  // If the key is refused, the exception leaves before anything is stored: the
                  // client's key and the sid stay as they were, and the callback isn't called.
                  Net::Instance()->SetCryptKey(ReadSessionKey(reply, own));
                  ServerSession::Current().sid = reply.Get<std::string>("sid");
                  callback(0);
              },
          .errorCallback = std::move(failure)});
}

void ServerTools::GetServerList(std::function<void(const std::string&, bool)> callback, Failure failure) {
    Send({.actionId = 102,
          .param = {{"gameVersion", GameSettings::GAME_VERSION}},
          .callback =
              [callback](const ActionResult& reply) {
                  // The flag isn't among the answer fields that GameActions() lists for 102. It
                  // goes along so that the caller can judge how far to believe the list.
                  callback(reply.Get<std::string>("xml"), reply.Get<bool>("__ActionEnciphered"));
              },
          .errorCallback = std::move(failure)});
}

void ServerTools::SelectServer(const std::string& serverAddr, std::function<void()> callback,
                               Failure failure) {
    // Comes first, because the key that GetKey() obtains is set on the current client.
    Net::ResetURL(serverAddr);
    KTUtils::Log("Connecting Game Server : " + serverAddr);
    // Captures copies, since it runs long after SelectServer() has returned.
    auto syncClock = [=] {
        ServerTime(
            [callback](DateTime time) {
                KTUtils::Log("服务器时间：" + time.ToText());
                // Set before the callback, which may then ask for Now().
                KTTimeHelper::Sync(time);
                callback();
            },
            failure);
    };
    // Each step gets the same failure callback, and the next one starts from the success of the
    // last, so a failure ends the chain where it happens.
    GetKey([=](int) { GetConfig(syncClock, failure); }, failure);
}

void ServerTools::GetConfig(std::function<void()> callback, Failure failure) {
    auto takeOver = [callback](const ActionResult& reply) {
        auto config = KTMiniJsonExtensions::hashtableFromJson(reply.Get<std::string>("config"));
        if (!config) throw AnswerRefused("服务器配置无法解析");
        // Stored before the checks, which read it through Config(). A refusal further down leaves
        // it in place.
        SetConfig(*config);

        // Lower case on the server's side alone: ServerListInfo::MD5 must be in lower case
        // already. A server that sends no digest skips the check.
        auto digest = ToLower(Config().Get("VersionMD5").ToText());
        if (!digest.empty() && digest != ServerListInfo::MD5) {
            KTUtils::LogError("md5 check fail, {0} server md5={1}", {ServerListInfo::MD5, digest});
            // The pop-up gets no callback, because the session doesn't go on after it.
            TellThatTheClientIsOutdated({});
            throw AnswerRefused("md5 check fail");
        }
        // The rest of the work, done at once or when the pop-up is answered. It remembers the
        // client that the config came through, so that an answer given after a change of server
        // starts nothing.
        auto begin = [callback, client = Net::Instance()] {
            if (client != Net::Instance()) return;  // the player took his time over the pop-up
            auto key = Config().Get("EncryptKey").ToText();
            if (!key.empty()) TDES::LocalInstance().Init(key);
            callback();
        };
        auto versions = Config().Get("ClientVersion").ToText();
        if (IsSupported(versions)) return begin();
        for (const auto& version : Split(versions, ";")) KTUtils::Log("服务器支持版本：" + version);
        // Unlike a wrong digest, an unsupported version doesn't end the session: it goes on once
        // the player has answered.
        TellThatTheClientIsOutdated(begin);
    };
    Send({.actionId = 112, .callback = takeOver, .errorCallback = std::move(failure)});
}

void ServerTools::ServerTime(std::function<void(DateTime)> callback, Failure failure) {
    Send({.actionId = 110,
          .param = {{"clientVersion", ServerListInfo::instance()->GetVersionAndPatch()}},
          .callback = [callback](const ActionResult& reply) { callback(reply.Get<DateTime>("time")); },
          .errorCallback = std::move(failure)});
}

}  // namespace Vellmoor
