// The player's account on the game server: how he gets one, logs in and out, and changes what belongs to it.
#pragma once

#include <functional>
#include <string>

#include "base/enum_names.h"
#include "online/session/server_tools.h"

namespace Vellmoor {

// What the server answers. A number without a name is passed on as it is.
NAMED_ENUM(RegisterResult, Success, Repeated, Forbidden, Failed);
NAMED_ENUM(LoginResult, Success, WrongPw, Inexistent, Ban, Failed);
NAMED_ENUM(TokenLoginResult, Success, TimeoutToken, WrongMd5, Ban, Failed);
NAMED_ENUM(ThirdLoginResult, Success, Forbidden, Ban, Failed);
NAMED_ENUM(VerifyMsgRst, Success, NotInit, Invalid, LimitPerDay, NotExpire, Failed, Exist, NotExist);
NAMED_ENUM(BindResult, Success);
NAMED_ENUM(ChangePwResult, Success, WrongPw, Failed);

// What it is asked for.
NAMED_ENUM(LoginType, UserName, Phone, Mail);
NAMED_ENUM(ThirdType, SINA, WEIXIN, WEIXIN_CIRCLE, QQ, QZONE, RENREN, DOUBAN, LAIWANG, LAIWANG_CIRCLE, YIXIN,
           YIXIN_CIRCLE, TWITTER = 12, INSTAGRAM, SMS, EMAIL, TENCENT_WEIBO);
NAMED_ENUM(VerifyCodeType, BindPhone, BindMail, UnbindPhone, UnbindMail, ChangePwPhone, ChangePwMail);
NAMED_ENUM(ChangePwType, Direct, Phone, Mail);
NAMED_ENUM(BindType, Phone, Mail, UnbindPhone, UnbindMail);

namespace ServerTools {

using Registered = std::function<void(RegisterResult result, const std::string& token)>;
using LoggedIn = std::function<void(LoginResult result, const std::string& token)>;
using LoggedInByThird =
    std::function<void(ThirdLoginResult result, const std::string& token, const std::string& userName)>;
using Entered = std::function<void(TokenLoginResult result)>;
using CodeSent = std::function<void(VerifyMsgRst result)>;
using Bound = std::function<void(BindResult result)>;
using PasswordChanged = std::function<void(ChangePwResult result)>;

void Register(const std::string& userName, const std::string& password, const Registered& callback,
              const Failure& failure = {});

// Both give a token, with which LoginByToken() enters the account.
void Login(LoginType type, const std::string& userName, const std::string& password, const LoggedIn& callback,
           const Failure& failure = {});
void LoginByThird(ThirdType thirdType, const std::string& thirdId, const LoggedInByThird& callback,
                  const Failure& failure = {});
// It also fails when this isn't the account whose save is in hand.
void LoginByToken(const std::string& userName, const std::string& token, const Entered& callback,
                  const Failure& failure = {});
// 0 once there is a new connection, -1 when there can't be one.
void Logout(const std::function<void(int result)>& callback);
const Text& GetUserName();
// Another device has taken the account, or the server has closed it.
bool IsAccountLost();

// Codes that reach the player by phone or mail ...
void SendVerifyCode(ActionParam param, const CodeSent& callback, const Failure& failure = {});
void SendVerifyCodeForBindPhone(const std::string& phone, const CodeSent& callback, const Failure& = {});
void SendVerifyCodeForBindMail(const std::string& mail, const CodeSent& callback, const Failure& = {});
void SendVerifyCodeForUnbindPhone(const CodeSent& callback, const Failure& = {});
void SendVerifyCodeForUnbindMail(const CodeSent& callback, const Failure& = {});
void SendVerifyCodeForResetPasswdByPhone(const std::string& phone, const CodeSent& callback,
                                         const Failure& = {});
void SendVerifyCodeForResetPasswdByMail(const std::string& mail, const CodeSent& callback,
                                        const Failure& = {});

// ... and what they are good for.
void BindPhone(const std::string& phone, const std::string& code, const Bound& callback, const Failure& = {});
void BindMail(const std::string& mail, const std::string& code, const Bound& callback, const Failure& = {});
void UnbindPhone(const std::string& phone, const std::string& code, const Bound& callback,
                 const Failure& = {});
void UnbindMail(const std::string& mail, const std::string& code, const Bound& callback, const Failure& = {});
void ResetPasswdByPhone(const std::string& code, const std::string& phone, const std::string& password,
                        const PasswordChanged& callback, const Failure& = {});
void ResetPasswdByMail(const std::string& code, const std::string& mail, const std::string& password,
                       const PasswordChanged& callback, const Failure& = {});

void ChangePassword(ChangePwType type, const std::string& password, const std::string& newPassword,
                    const PasswordChanged& callback, const Failure& failure = {});

// "mail", "phone" and "userId".
void GetUserInfo(const ActionCallback& callback, const Failure& failure = {});
// No server answers these two yet: they raise an error.
void GetUserNameById(const std::string& userId, const ActionCallback& callback, const Failure& failure = {});
void Logoff(const std::function<void()>& callback, const Failure& failure = {});

}  // namespace ServerTools

}  // namespace Vellmoor
