// Phone numbers, mail addresses and passwords, and the codes that prove whose they are.
#include "online/accounts/accounts.h"

namespace Vellmoor {

namespace {

using namespace ServerTools;

// All of these answer with a number alone.
template <class Result>
void SendForResult(int32_t actionId, ActionParam param, const std::function<void(Result)>& callback,
                   const Failure& failure) {
    // The callback is copied into the closure, so it outlives the reference this function was
    // given. Its parameter type decides what "result" is read as, which lets codes, bindings and
    // password changes share this one path.
    Send({.actionId = actionId,
          .param = std::move(param),
          .callback = [callback](const ActionResult& reply) { callback(reply.Get<Result>("result")); },
          .errorCallback = failure});
}

// Binding, unbinding and password codes all use one action, and the type alone tells the server
// which is meant. What "to" holds depends on the type: an address or number for binding and
// resetting, the user name for unbinding.
void SendCode(VerifyCodeType type, const Text& to, const CodeSent& callback, const Failure& failure) {
    SendVerifyCode({{"to", to}, {"type", type}}, callback, failure);
}

// Binding and unbinding, by phone or mail, differ only in the type. With BindType::Phone, key
// "123" and code "4567", action 107 carries these three and the user name, which is read as the
// request is built.
void Bind(BindType type, const std::string& key, const std::string& code, const Bound& callback,
          const Failure& failure) {
    SendForResult(107, {{"key", key}, {"code", code}, {"type", type}, {"userName", GetUserName()}}, callback,
                  failure);
}

// The proof travels as "key" and is either the present password or a code that was sent, as the
// type says. The account travels as "pk" and may be a user name, a phone number or a mail address.
void SetPassword(ChangePwType type, const Text& account, const std::string& proof,
                 const std::string& password, const PasswordChanged& callback, const Failure& failure) {
    SendForResult(109, {{"type", type}, {"pk", account}, {"key", proof}, {"newPw", password}}, callback,
                  failure);
}

}  // namespace

// The caller builds the parameters himself here and has to supply "to" and "type", which SendCode
// fills in for the functions below.
void ServerTools::SendVerifyCode(ActionParam param, const CodeSent& callback, const Failure& failure) {
    SendForResult(106, std::move(param), callback, failure);
}
void ServerTools::SendVerifyCodeForBindPhone(const std::string& phone, const CodeSent& callback,
                                             const Failure& failure) {
    SendCode(VerifyCodeType::BindPhone, phone, callback, failure);
}
void ServerTools::SendVerifyCodeForBindMail(const std::string& mail, const CodeSent& callback,
                                            const Failure& failure) {
    SendCode(VerifyCodeType::BindMail, mail, callback, failure);
}
void ServerTools::SendVerifyCodeForUnbindPhone(const CodeSent& callback, const Failure& failure) {
    // The request names the user and not his phone, so the caller needs no number for this step.
    // UnbindPhone() does ask for it later.
    SendCode(VerifyCodeType::UnbindPhone, GetUserName(), callback, failure);
}
void ServerTools::SendVerifyCodeForUnbindMail(const CodeSent& callback, const Failure& failure) {
    SendCode(VerifyCodeType::UnbindMail, GetUserName(), callback, failure);
}
// The number stands where unbinding sends the user name. ResetPasswdByPhone() uses it as the
// account too, so neither step needs a user name.
void ServerTools::SendVerifyCodeForResetPasswdByPhone(const std::string& phone, const CodeSent& callback,
                                                      const Failure& failure) {
    SendCode(VerifyCodeType::ChangePwPhone, phone, callback, failure);
}
void ServerTools::SendVerifyCodeForResetPasswdByMail(const std::string& mail, const CodeSent& callback,
                                                     const Failure& failure) {
    SendCode(VerifyCodeType::ChangePwMail, mail, callback, failure);
}

void ServerTools::BindPhone(const std::string& phone, const std::string& code, const Bound& callback,
                            const Failure& failure) {
    Bind(BindType::Phone, phone, code, callback, failure);
}
void ServerTools::BindMail(const std::string& mail, const std::string& code, const Bound& callback,
                           const Failure& failure) {
    Bind(BindType::Mail, mail, code, callback, failure);
}
void ServerTools::UnbindPhone(const std::string& phone, const std::string& code, const Bound& callback,
                              const Failure& failure) {
    Bind(BindType::UnbindPhone, phone, code, callback, failure);
}
void ServerTools::UnbindMail(const std::string& mail, const std::string& code, const Bound& callback,
                             const Failure& failure) {
    Bind(BindType::UnbindMail, mail, code, callback, failure);
}

// The type is left to the caller and must fit what he passes as the password, since that goes out
// as the proof.
void ServerTools::ChangePassword(ChangePwType type, const std::string& password,
                                 const std::string& newPassword, const PasswordChanged& callback,
                                 const Failure& failure) {
    SetPassword(type, GetUserName(), password, newPassword, callback, failure);
}
void ServerTools::ResetPasswdByPhone(const std::string& code, const std::string& phone,
                                     const std::string& password, const PasswordChanged& callback,
                                     const Failure& failure) {
    // The code comes first in this function's parameters but third in SetPassword(), after the
    // account. All are texts, so the compiler would not notice a swap.
    SetPassword(ChangePwType::Phone, phone, code, password, callback, failure);
}
void ServerTools::ResetPasswdByMail(const std::string& code, const std::string& mail,
                                    const std::string& password, const PasswordChanged& callback,
                                    const Failure& failure) {
    SetPassword(ChangePwType::Mail, mail, code, password, callback, failure);
}

}  // namespace Vellmoor
