/*
 * Turns each account action into a request with its own actionId and the server's reply into a
 * typed result for the callback. Register() and Login() only pass the token on, while the logins
 * by third party and by token also write to the current ServerSession, from which the name and the
 * lost state are read. Logout() sends no request of its own but replaces the connection.
 */
#include "online/accounts/accounts.h"

#include "engine/platform/device.h"
#include "engine/platform/log.h"
#include "online/session/net.h"
#include "online/session/server_session.h"
#include "util/common/string_ext.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

// Works on its own copy of the parameters, so that callers can write them as a literal inside the
// request.
ActionParam WithDevice(ActionParam param) {
    const auto& device = engine::ThisDevice();
    param.Set("deviceId", device.id);
    param.Set("otherInfo", StringExt::f("Device Model : {0}; Name : {1}", device.model, device.name));
    return param;
}

}  // namespace

void ServerTools::Register(const std::string& userName, const std::string& password,
                           const Registered& callback, const Failure& failure) {
    Send({.actionId = 103,
          .param = WithDevice({{"userName", userName}, {"password", password}}),
          .callback =
              [callback](const ActionResult& reply) {
                  // The lambda holds a copy of callback, since the caller's own may be gone when
                  // the reply arrives.
                  callback(reply.Get<RegisterResult>("result"), reply.Get<std::string>("token"));
              },
          .errorCallback = failure});
}

void ServerTools::Login(LoginType type, const std::string& userName, const std::string& password,
                        const LoggedIn& callback, const Failure& failure) {
    auto param = WithDevice({{"key", userName}, {"password", password}, {"type", type}});
    // Logged before the request, which moves param away. Only the two device entries are written,
    // not the name or the password.
    KTUtils::Log("Device ID : {0} {1}",
                 {param.Get<std::string>("deviceId"), param.Get<std::string>("otherInfo")});
    Send({.actionId = 104,
          .param = std::move(param),
          .callback =
              [callback](const ActionResult& reply) {
                  callback(reply.Get<LoginResult>("result"), reply.Get<std::string>("token"));
              },
          .errorCallback = failure});
}

void ServerTools::LoginByThird(ThirdType thirdType, const std::string& thirdId,
                               const LoggedInByThird& callback, const Failure& failure) {
    // The server decides the user name here. Name and token are in the session before the callback
    // runs, so it can already work with them.
    auto remember = [callback](const ActionResult& reply) {
        auto& session = ServerSession::Current();
        session.SetUserName(reply.Get<Text>("userName"));
        session.token = reply.Get<std::string>("token");
        callback(reply.Get<ThirdLoginResult>("result"), session.token, session.userName);
    };
    Send({.actionId = 105,
          .param = WithDevice({{"thirdId", thirdId}, {"thirdType", thirdType}}),
          .callback = remember,
          .errorCallback = failure});
}

void ServerTools::LoginByToken(const std::string& userName, const std::string& token, const Entered& callback,
                               const Failure& failure) {
    // Set before the request goes out, so the session holds this name and token while the answer
    // is awaited, whatever it will be.
    ServerSession::Current().SetUserName(userName);
    ServerSession::Current().token = token;
    auto check = [callback](const ActionResult& reply) {
        auto result = reply.Get<TokenLoginResult>("result");
        auto& session = ServerSession::Current();
        if (result == TokenLoginResult::Success) {
            // Empty means that there is nothing to compare with. Otherwise a different dataToken,
            // such as "b2" where "a1" is held, throws before the account counts as regained and
            // before the callback hears of a success.
            const auto& held = session.runtimeDataToken;
            if (!held.empty() && held != reply.Get<std::string>("dataToken"))
                throw AnswerRefused("runtimedata token check fail");
            session.isAccountLost = false;
        }
        callback(result);
    };
    Send({.actionId = 108,
          .param = WithDevice({{"userName", userName}, {"token", token}, {"md5Verify", ""}}),
          .callback = check,
          .errorCallback = failure});
}

void ServerTools::Logout(const std::function<void(int)>& callback) {
    // The tokens are forgotten only once the new connection exists, so after -1 the session still
    // has them. The callback runs before Logout() returns and must not be empty.
    bool isOut = engine::Guarded("the logout", [] { Net::RecreateInstance(); });
    if (isOut) ServerSession::Current().ForgetTokens();
    callback(isOut ? 0 : -1);
}

// Refers to the session's own field, so a caller that needs the name beyond the next login must
// copy it.
const Text& ServerTools::GetUserName() {
    return ServerSession::Current().userName;
}

bool ServerTools::IsAccountLost() {
    return ServerSession::Current().isAccountLost;
}

void ServerTools::GetUserInfo(const ActionCallback& callback, const Failure& failure) {
    Send({.actionId = 114, .callback = callback, .errorCallback = failure});
}

void ServerTools::GetUserNameById(const std::string& userId, const ActionCallback& callback,
                                  const Failure& failure) {
    Send({.actionId = 1067, .param = {{"userId", userId}}, .callback = callback, .errorCallback = failure});
}

void ServerTools::Logoff(const std::function<void()>& callback, const Failure& failure) {
    // Unlike in the other requests that wrap their callback, it may be empty here. The session is
    // left as it is.
    auto tell = [callback](const ActionResult&) {
        if (callback) callback();
    };
    Send({.actionId = 1065, .callback = tell, .errorCallback = failure});
}

}  // namespace Vellmoor
