// Accounts and logins. The client knows the results by these numbers.
#include "server/actions/actions.h"
#include "server/actions/visit.h"
#include "server/data/secrets.h"

namespace Vellmoor::server {

namespace {

enum class RegisterResult : int32_t { Success = 0, Repeated = 1, Failed = 3 };
enum class LoginResult : int32_t { Success = 0, WrongPw = 1, Inexistent = 2 };
enum class TokenLoginResult : int32_t { Success = 0, TimeoutToken = 1, Failed = 4 };

constexpr int32_t loginByUserName = 0;

// Writes the number first and returns the reply, so that the caller can add the text that follows
// it. Every answer here has both parts, with an empty text on failure.
template <class Result>
Reply& Tell(const Visit& visit, Result result) {
    return visit.reply.Int(static_cast<int32_t>(result));
}

}  // namespace

void Actions::Register(const Visit& visit) {
    const auto& name = visit.request.Text("userName");
    const auto& password = visit.request.Text("password");
    // An unfit name or an empty password is turned down before Add() is tried, so Repeated is left
    // for what Add() itself refuses.
    if (!Accounts::IsGoodName(name) || password.empty()) {
        Tell(visit, RegisterResult::Failed).Text("");
    } else if (!visit.hall.accounts.Add(name, password)) {
        Tell(visit, RegisterResult::Repeated).Text("");
    } else {
        Tell(visit, RegisterResult::Success).Text(visit.hall.accounts.MakeLoginToken(name));
    }
}

void Actions::Login(const Visit& visit) {
    const auto& name = visit.request.Text("key");
    auto account = visit.hall.accounts.Find(name);
    // No account here has a phone number or a mail address.
    if (!account || visit.request.Int("type") != loginByUserName) {
        // Also the answer for a login type other than 0, even when the name is known.
        Tell(visit, LoginResult::Inexistent).Text("");
    } else if (!Secrets::IsPassword(visit.request.Text("password"), account->passwordHash)) {
        // Counted by the client's host and not by the account, so it lengthens the pause for that
        // address alone.
        visit.hall.guesses.WasWrong(visit.client->socket.ClientHost());
        Tell(visit, LoginResult::WrongPw).Text("");
    } else {
        Tell(visit, LoginResult::Success).Text(visit.hall.accounts.MakeLoginToken(name));
    }
}

void Actions::LoginByToken(const Visit& visit) {
    auto account = visit.hall.accounts.Find(visit.request.Text("userName"));
    if (!account) {
        Tell(visit, TokenLoginResult::Failed).Text("");
    } else if (Secrets::MarkOf(visit.request.Text("token")) != account->tokenMark) {
        // The account keeps only a mark of the login token, so the mark of what was sent is
        // compared.
        Tell(visit, TokenLoginResult::TimeoutToken).Text("");
    } else {
        // Login() and Register() merely hand out a token; the client takes its seat for the
        // account here.
        visit.hall.seats.Take(account->id, visit.client);
        Tell(visit, TokenLoginResult::Success).Text(account->dataToken);
    }
}

}  // namespace Vellmoor::server
