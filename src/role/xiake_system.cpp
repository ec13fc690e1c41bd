#include "role/xiake_system.h"

#include "base/not_built.h"
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"

namespace Vellmoor {

using Roles = XiaKeSystem::Roles;

namespace {

Shared<RoleSP> Find(const Roles& roles, std::string_view key) {
    auto found = std::ranges::find_if(roles, [&](const auto& role) { return role->Key.Get() == key; });
    return found == roles.end() ? nullptr : *found;
}

void Append(Roles& roles, const Roles& more) {
    roles.insert(roles.end(), more.begin(), more.end());
}

}  // namespace

Roles XiaKeSystem::GetXiaKeMembers() const {
    return GameRuntimeData::Instance()->XiaKeMembers.Get();
}

const Roles& XiaKeSystem::GetRoleGods() const {
    return GameRuntimeData::Instance()->GodRoles.Get();
}

const Roles& XiaKeSystem::GetNormalRoleNPCs() const {
    return GameRuntimeData::Instance()->NPCRoles.Get();
}

Roles XiaKeSystem::GetRoleFactionNPCs() const {
    Roles roles;
    for (const auto& faction : GameRuntimeData::Instance()->FactionList)
        Append(roles, faction->FactionRoles.Get());
    return roles;
}

Roles XiaKeSystem::GetAlllRoleNPCs() const {
    Roles roles = GetNormalRoleNPCs();
    Append(roles, GetRoleFactionNPCs());
    return roles;
}

bool XiaKeSystem::HasXiaKeMember(std::string_view key) const {
    return static_cast<bool>(Find(GetXiaKeMembers(), key));
}

Shared<RoleSP> XiaKeSystem::GetXiaKeMemberForKeyTag(std::string_view keyTag) const {
    for (const auto& role : GetXiaKeMembers()) {
        if (role->Key.Get().find(keyTag) != std::string::npos) return role;
    }
    return nullptr;
}

Shared<RoleSP> XiaKeSystem::GetGlobalXiaKeForKey(std::string_view key, bool npcFirst) const {
    if (key == userRole) return GameRuntimeData::Instance()->UserRole();
    Roles all = npcFirst ? GetAlllRoleNPCs() : GetXiaKeMembers();
    Append(all, npcFirst ? GetXiaKeMembers() : GetAlllRoleNPCs());
    Append(all, GetRoleGods());
    return Find(all, key);
}

void XiaKeSystem::AddXiaKeNPC(const Shared<RoleSP>& role, std::string_view factionKey) {
    NotBuilt("XiaKeSystem.AddXiaKeNPC", {role->Key, factionKey});
}

}  // namespace Vellmoor
