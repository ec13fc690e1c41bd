#include "role/role_facade.h"

#include "base/format.h"
#include "base/not_built.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

void RoleFacade::AddXiaKeMember(const Shared<RoleSP>& role) {
    NotBuilt("VellmoorGame.AddXiaKeMember", {role->Key});
}

Shared<RoleSP> RoleFacade::GenerateGodRole(RoleGodType type, std::string_view roleTemplate, bool visible) {
    NotBuilt("VellmoorGame.GenerateGodRole", {NameOf(type), roleTemplate, visible});
    return nullptr;
}

Shared<RoleSP> RoleFacade::CreateNPNXml(std::string_view roleTemplate, std::string_view birthPlaceEntity,
                                        std::string_view selfFaction, int sLv) {
    NotBuilt("VellmoorGame.CreateNPNXml", {roleTemplate, birthPlaceEntity, selfFaction, sLv});
    return nullptr;
}

std::vector<Shared<RoleSP>> RoleFacade::GetGameAllRolesData() const {
    auto run = GameRuntimeData::Instance();
    auto roles = run->XiaKeMembers.Get();
    for (const auto* more : {&run->NPCRoles.Get(), &run->GodRoles.Get(), &readySelectXiaKes_})
        roles.insert(roles.end(), more->begin(), more->end());
    return roles;
}

std::string RoleFacade::GetEffectStringFormRoleAttrTag(std::string_view tag, const RoleSP& role) {
    auto parts = Split(tag, ":");
    if (parts[0] != "attr" || parts.size() < 2) return "";
    return Format("{0}：{1}", {parts[1], XiaKeExtension::GetXiaKeAttributeNumberForChinese(role, parts[1])});
}

void RoleFacade::RunRoleTrait(RoleTraitStateDurationType durationType, int /*number*/) {
    NotBuilt("VellmoorGame.RunRoleTrait", {NameOf(durationType)});
}

void RoleFacade::RunXiaKeRestoreExecutionLogic() {
    NotBuilt("VellmoorGame.RunXiaKeRestoreExecutionLogic");
}

void RoleFacade::RunXiaKeRestoreHpLogic() {
    NotBuilt("VellmoorGame.RunXiaKeRestoreHpLogic");
}

void RoleFacade::RefreshXiaKeAutoGainTraitXun() {
    NotBuilt("VellmoorGame.RefreshXiaKeAutoGainTraitXun");
}

void RoleFacade::RefreshAllNPCStateResetTimes() {
    NotBuilt("VellmoorGame.RefreshAllNPCStateResetTimes");
}

}  // namespace Vellmoor
