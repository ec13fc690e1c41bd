#include "online/accounts/local_save_data.h"

#include "base/process_wide.h"
#include "engine/platform/settings.h"
#include "online/accounts/secret_store.h"

namespace Vellmoor {

namespace {

constexpr const char *accountKey = "account", *passwordKey = "password", *roleNameKey = "roleName",
                     *tokenKey = "accountToken", *roleIdKey = "roleID";

std::string Secret(const char* name) {
    auto secret = SecretStore::Instance().Get(name);
    return secret.IsMissing() ? LocalSaveData::None : secret;
}

}  // namespace

void LocalSaveData::SaveUser(const std::string& account, const std::string& password, const std::string& name,
                             const std::string& token) {
    engine::SettingsChange change(engine::Settings());
    change.Set(accountKey, account);
    change.Set(roleNameKey, name);
    change.Commit();
    SecretStore::Instance().Set(passwordKey, password);
    SecretStore::Instance().Set(tokenKey, token);
}

std::string LocalSaveData::Account() {
    return engine::Settings().GetText(accountKey, None);
}
std::string LocalSaveData::RoleName() {
    return engine::Settings().GetText(roleNameKey, None);
}
void LocalSaveData::SetRoleName(const std::string& name) {
    engine::Settings().Set(roleNameKey, name);
}
int32_t LocalSaveData::RoleID() {
    return engine::Settings().GetInt(roleIdKey, 1);
}
void LocalSaveData::SetRoleID(int32_t id) {
    engine::Settings().Set(roleIdKey, id);
}

std::string LocalSaveData::Password() {
    return Secret(passwordKey);
}
std::string LocalSaveData::AccountToken() {
    return Secret(tokenKey);
}
void LocalSaveData::RecallSecrets(std::function<void()> callback) {
    SecretStore::Instance().Recall({passwordKey, tokenKey}, std::move(callback));
}

NewGameConfig& LocalSaveData::NewGame() {
    return ProcessWide<NewGameConfig>();
}

}  // namespace Vellmoor
