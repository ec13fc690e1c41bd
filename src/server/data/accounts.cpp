/*
 * Keeps accounts as rows with a password hash, the mark of the login token and a data token. The
 * owner's account is the exception: its row lies under ownersName, while Find takes its hash and
 * mark from the settings, so a password changed there counts from the next start. Each DataUse
 * locks the data, so a method that holds one must not call another that takes its own.
 */
#include "server/data/accounts.h"

#include <algorithm>

#include "base/utf8.h"
#include "server/data/secrets.h"

namespace Vellmoor::server {

namespace {
constexpr size_t longestName = 32;     // characters
constexpr int32_t costOfMadeOnes = 2;  // nobody guesses a password that a game has made
constexpr std::string_view ownersName = "";

// Letters that can't be seen, or that turn the ones around them: two names would look the same.
constexpr std::pair<char32_t, char32_t> invisible[] = {
    {0, 0x1F},        {0x7F, 0xA0},     {0xAD, 0xAD},     {0x34F, 0x34F},     {0x61C, 0x61C},
    {0x115F, 0x1160}, {0x17B4, 0x17B5}, {0x180B, 0x180F}, {0x2000, 0x200F},   {0x2028, 0x202F},
    {0x205F, 0x206F}, {0x2800, 0x2800}, {0x3164, 0x3164}, {0xE000, 0xF8FF},   {0xFE00, 0xFE0F},
    {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0}, {0xFFF0, 0xFFFF}, {0x1D173, 0x1D17A}, {0xE0000, 0x10FFFF},
};
}  // namespace

// The hash is made from owner_, so owner_ has to stay declared before ownersPasswordHash_ in the
// class.
Accounts::Accounts(DataFile& data, const Settings& settings)
    : data_(data),
      passwordCost_(settings.passwordCost),
      owner_(settings.owner),
      ownersPasswordHash_(Secrets::HashOf(owner_.password, costOfMadeOnes)) {
    if (!owner_.account.empty() && !Find(owner_.account)) MakeOwnersAccount();
}

// The row gets the hash of a random secret that is dropped at once; Find puts the hash of the
// configured password in its place.
void Accounts::MakeOwnersAccount() {
    auto password = Secrets::HashOf(Secrets::Make(), costOfMadeOnes);
    if (!TakeOverFormerOne(password)) Store(ownersName, password);
}

// It used to lie under its name, where a stranger may have registered it: the saves stay, his keys don't.
bool Accounts::TakeOverFormerOne(std::string_view passwordHash) {
    auto token = Secrets::Make();
    DataUse data(data_);
    data.Ask("UPDATE accounts SET name = ?, password = ?, login_token = '', data_token = ? WHERE name = ?")
        .With(ownersName)
        .With(passwordHash)
        .With(token)
        .With(owner_.account)
        .Run();
    // SQLite's changes() tells of the latest change on the connection, so it is asked while this
    // DataUse still keeps other threads out.
    return data.HasChanged();
}

bool Accounts::IsGoodName(std::string_view name) {
    auto isOdd = [](char32_t letter) {
        return std::ranges::any_of(
            invisible, [=](const auto& range) { return letter >= range.first && letter <= range.second; });
    };
    // A UTF-8 character has at most 4 bytes, so more than 128 bytes are refused before anything is
    // decoded. 32 Chinese characters take 96 bytes and pass both limits; 33 take 99 and fail by
    // their count.
    return !name.empty() && name.size() <= 4 * longestName && CharacterCount(name) <= longestName &&
           Trim(name) == name && std::ranges::none_of(ToCodePoints(name), isOdd);
}

bool Accounts::Add(std::string_view name, std::string_view password) {
    // The slow hashing is done before Store locks the data, so others don't wait for it.
    return Store(name, Secrets::HashOf(password, passwordCost_));
}

bool Accounts::Store(std::string_view name, std::string_view passwordHash) {
    auto token = Secrets::Make();
    DataUse data(data_);
    // A taken name breaks the UNIQUE rule, and OR IGNORE turns that into no change instead of an
    // error, which makes the result false.
    data.Ask("INSERT OR IGNORE INTO accounts (name, password, data_token) VALUES (?, ?, ?)")
        .With(name)
        .With(passwordHash)
        .With(token)
        .Run();
    return data.HasChanged();
}

std::optional<Accounts::Account> Accounts::Find(std::string_view name) {
    bool isOwner = IsOwner(name);
    if (name == ownersName && !isOwner) return std::nullopt;
    DataUse data(data_);
    auto query = data.Ask("SELECT id, password, login_token, data_token FROM accounts WHERE name = ?");
    // The owner asks by his configured name, but his row is found by ownersName.
    if (!query.With(isOwner ? ownersName : name).Step()) return std::nullopt;
    Account account{query.Long(0), std::string(query.Text(1)), std::string(query.Text(2)),
                    std::string(query.Text(3))};
    if (isOwner) {
        account.passwordHash = ownersPasswordHash_;
        account.tokenMark = Secrets::MarkOf(owner_.password);
    }
    return account;
}

std::string Accounts::MakeLoginToken(std::string_view name) {
    // Still good when his game has to start the server again.
    if (IsOwner(name)) return owner_.password;
    auto token = Secrets::Make();
    // Only the mark is stored; the token itself leaves with the answer. Overwriting the column is
    // what ends the token given before.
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
