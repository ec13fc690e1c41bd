#include "server/data/accounts.h"

#include <algorithm>

#include "base/utf8.h"
#include "server/data/secrets.h"

namespace Vellmoor::server {

namespace {
constexpr size_t longestName = 32;     // characters
constexpr int32_t costOfMadeOnes = 2;  // nobody guesses a password that a game has made
}  // namespace

Accounts::Accounts(DataFile& data, const Settings& settings)
    : data_(data),
      passwordCost_(settings.passwordCost),
      owner_(settings.owner),
      ownersPasswordHash_(Secrets::HashOf(owner_.password, costOfMadeOnes)) {
    if (!owner_.account.empty() && !Find(owner_.account)) {
        Store(owner_.account, Secrets::HashOf(Secrets::Make(), costOfMadeOnes));
    }
}

bool Accounts::IsGoodName(std::string_view name) {
    auto isOdd = [](char32_t letter) { return letter < U' ' || letter == U'\x7F' || letter == U'\uFFFD'; };
    return !name.empty() && name.size() <= 4 * longestName && CharacterCount(name) <= longestName &&
           Trim(name) == name && std::ranges::none_of(ToCodePoints(name), isOdd);
}

bool Accounts::Add(std::string_view name, std::string_view password) {
    return Store(name, Secrets::HashOf(password, passwordCost_));
}

bool Accounts::Store(std::string_view name, std::string_view passwordHash) {
    auto token = Secrets::Make();
    DataUse data(data_);
    data.Ask("INSERT OR IGNORE INTO accounts (name, password, data_token) VALUES (?, ?, ?)")
        .With(name)
        .With(passwordHash)
        .With(token)
        .Run();
    auto added = data.Ask("SELECT changes()");
    return added.Step() && added.Int() == 1;
}

std::optional<Accounts::Account> Accounts::Find(std::string_view name) {
    DataUse data(data_);
    auto query = data.Ask("SELECT id, password, login_token, data_token FROM accounts WHERE name = ?");
    if (!query.With(name).Step()) return std::nullopt;
    Account account{query.Long(0), std::string(query.Text(1)), std::string(query.Text(2)),
                    std::string(query.Text(3))};
    if (name == owner_.account) {
        account.passwordHash = ownersPasswordHash_;
        account.tokenMark = Secrets::MarkOf(owner_.password);
    }
    return account;
}

std::string Accounts::MakeLoginToken(std::string_view name) {
    // Still good when his game has to start the server again.
    if (name == owner_.account) return owner_.password;
    auto token = Secrets::Make();
    auto mark = Secrets::MarkOf(token);
    DataUse data(data_);
    data.Ask("UPDATE accounts SET login_token = ? WHERE name = ?").With(mark).With(name).Run();
    return token;
}

std::string Accounts::DataToken(int64_t id) {
    DataUse data(data_);
    auto query = data.Ask("SELECT data_token FROM accounts WHERE id = ?");
    return std::string(query.With(id).Step() ? query.Text() : "");
}

}  // namespace Vellmoor::server
