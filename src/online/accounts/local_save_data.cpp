/*
 * Keeps the last login in two places: a record in memory for this run, and the engine's settings
 * for later ones. The getters of account, role name and role ID prefer the record to the settings.
 * Password and token take another way, through SecretStore, and a secret from an earlier run can
 * be read only after RecallSecrets() has called back.
 */
#include "online/accounts/local_save_data.h"

#include <functional>
#include <optional>

#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "engine/platform/settings.h"
#include "online/accounts/secret_store.h"

namespace Vellmoor {

namespace {

constexpr const char *accountKey = "account", *passwordKey = "password", *roleNameKey = "roleName",
                     *tokenKey = "accountToken", *roleIdKey = "roleID";

// What this run has set. It holds also where the disk takes nothing, or another game has set something else.
struct LoginOfThisRun {
    // No value means not set in this run. An empty text is a value, so after a logout has saved ""
    // Account() answers "" and not what the settings hold.
    std::optional<std::string> account, roleName;
    std::optional<int32_t> roleId;
};

LoginOfThisRun& ThisRun() {
    return ProcessWide<LoginOfThisRun>();
}

void Keep(const std::function<void(engine::SettingsChange& change)>& set) {
    engine::Guarded("remembering the login", [&] {
        engine::SettingsChange change(engine::Settings());
        set(change);
        change.Commit();
    });
}

// Only a missing secret reads as None. One that was set to "" in this run comes back empty.
std::string Secret(const char* name) {
    auto secret = SecretStore::Instance().Get(name);
    return secret.IsMissing() ? LocalSaveData::None : secret;
}

}  // namespace

void LocalSaveData::SaveUser(const std::string& account, const std::string& password, const std::string& name,
                             const std::string& token) {
    ThisRun().account = account;
    ThisRun().roleName = name;
    Keep([&](auto& change) {
        change.Set(accountKey, account);
        change.Set(roleNameKey, name);
    });
    // An empty password or token makes SecretStore remove the entry from the desktop's store.
    SecretStore::Instance().Set(passwordKey, password);
    SecretStore::Instance().Set(tokenKey, token);
}

std::string LocalSaveData::Account() {
    return ThisRun().account.value_or(engine::Settings().GetText(accountKey, None));
}
std::string LocalSaveData::RoleName() {
    return ThisRun().roleName.value_or(engine::Settings().GetText(roleNameKey, None));
}
void LocalSaveData::SetRoleName(const std::string& name) {
    ThisRun().roleName = name;
    Keep([&](auto& change) { change.Set(roleNameKey, name); });
}
// Answers 1 when neither this run nor the settings hold an ID.
int32_t LocalSaveData::RoleID() {
    return ThisRun().roleId.value_or(engine::Settings().GetInt(roleIdKey, 1));
}
void LocalSaveData::SetRoleID(int32_t id) {
    ThisRun().roleId = id;
    Keep([&](auto& change) { change.Set(roleIdKey, id); });
}

std::string LocalSaveData::Password() {
    return Secret(passwordKey);
}
std::string LocalSaveData::AccountToken() {
    return Secret(tokenKey);
}
// The callback runs on the main thread, after both names were looked up. A secret set in this run
// wins over the recalled one.
void LocalSaveData::RecallSecrets(std::function<void()> callback) {
    SecretStore::Instance().Recall({passwordKey, tokenKey}, std::move(callback));
}

NewGameConfig& LocalSaveData::NewGame() {
    return ProcessWide<NewGameConfig>();
}

}  // namespace Vellmoor
