#include "role/xiake_system.h"

#include "base/not_built.h"
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

Shared<RoleSP> XiaKeSystem::CreateRoleInstanceFromXml(std::string_view roleTemplate) {
    NotBuilt("XiaKeSystem.CreateRoleInstanceFromXml", {roleTemplate});
    return nullptr;
}

Shared<RoleSP> XiaKeSystem::CreateRoleInstanceCustom(std::string_view roleTemplate, std::string_view roleKey,
                                                     std::string_view surname, std::string_view suffixName,
                                                     int sex, std::string_view lihui) {
    NotBuilt("XiaKeSystem.CreateRoleInstanceCustom",
             {roleTemplate, roleKey, surname, suffixName, sex, lihui});
    return nullptr;
}

std::vector<Shared<RoleSP>> XiaKeSystem::GetXiaKeMembers() const {
    return GameRuntimeData::Instance()->XiaKeMembers.Get();
}

Shared<RoleSP> XiaKeSystem::GetGlobalXiaKeForKey(std::string_view key, bool npcFirst) {
    NotBuilt("XiaKeSystem.GetGlobalXiaKeForKey", {key, npcFirst});
    return nullptr;
}

void XiaKeSystem::AddXiaKeNPC(const Shared<RoleSP>& role, std::string_view factionKey) {
    NotBuilt("XiaKeSystem.AddXiaKeNPC", {role->Key, factionKey});
}

}  // namespace Vellmoor
