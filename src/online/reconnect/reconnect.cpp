/*
 * Brings a session back after the connection was lost. Reconnect() offers the old session ID and,
 * if that is refused, calls GetKey() first; both ways lead to AfterReconnect(), which gets the
 * configuration, logs in with the kept token and selects the kept role. Each step starts in the
 * callback of the one before and passes the same failure handler on. A refused token does not use
 * that handler but throws AnswerRefused.
 */
#include "online/reconnect/reconnect.h"

#include "net/actions/action_factory.h"
#include "online/accounts/accounts.h"
#include "online/saves/saves.h"
#include "online/session/net.h"
#include "online/session/server_session.h"
#include "online/session/session.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

constexpr int32_t broadcast = 2001;

// What the player hears of it depends on what he is doing: a game that saves ends.
[[noreturn]] void Refuse(TokenLoginResult result) {
    // Set before the switch, because each of its branches throws. Other results set it to false.
    ServerSession::Current().isAccountLost =
        result == TokenLoginResult::TimeoutToken || result == TokenLoginResult::Ban;
    switch (result) {
        case TokenLoginResult::TimeoutToken:
            throw AnswerRefused("您的帐号已在其它地方登录，请重新登录！");
        case TokenLoginResult::Ban:
            Net::DestroyInstance("帐号被封，上层主动关闭");
            throw AnswerRefused("您的帐号已被封！");
        case TokenLoginResult::Failed:
            Net::DestroyInstance("系统错误");
            // Here the connection object is made anew after it was destroyed. After a ban it stays
            // destroyed.
            Net::RecreateInstance();
            throw AnswerRefused("系统错误");
        default:
            throw AnswerRefused("result = " + NameOf(result));
    }
}

}  // namespace

void ServerTools::Reconnect(const std::function<void()>& callback, const Failure& failure) {
    KTUtils::Log("reconnecting..");
    // The number is ignored and is there only to fit the callback that GetKey() takes.
    auto goOn = [=](int) { AfterReconnect(callback, failure); };
    // With 0 the old session goes on at once. Any other result, such as 1, takes the way over
    // GetKey().
    ReconnectKey([=](int32_t result) { result == 0 ? goOn(0) : GetKey(goOn, failure); }, failure);
}

void ServerTools::ReconnectKey(const std::function<void(int32_t)>& callback, const Failure& failure) {
    Send({.actionId = 111,
          .param = {{"sessionId", ServerSession::Current().sid}},
          .callback = [callback](const ActionResult& reply) { callback(reply.Get<int32_t>("result")); },
          .errorCallback = failure});
}

void ServerTools::AfterReconnect(const std::function<void()>& callback, const Failure& failure) {
    auto selectRole = [=](TokenLoginResult result) {
        KTUtils::Log("result = " + NameOf(result));
        if (result != TokenLoginResult::Success) Refuse(result);
        const auto& session = ServerSession::Current();
        SelectRole(session.roleIndex, session.roleId, "", callback, failure);
    };
    auto login = [=] {
        // Read only when the configuration has come, so the login uses what the session holds by
        // then. Without a token no login is sent, and the failure handler is told.
        const auto& session = ServerSession::Current();
        if (session.token.empty()) return failure(ErrorCode::ClientException, "没有登录");
        KTUtils::Log("call LoginByToken");
        LoginByToken(session.userName, session.token, selectRole, failure);
    };
    GetConfig(login, failure);
}

void ServerTools::RegisterBroadcastListener(
    const std::function<void(const std::string&, int32_t)>& callback) {
    ActionFactory::ListenToPushes(broadcast, [callback](const ActionResult& push) {
        callback(push.Get<std::string>("msg"), push.Get<int32_t>("type"));
    });
}

}  // namespace Vellmoor
