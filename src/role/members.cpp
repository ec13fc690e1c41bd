#include "role/members.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/not_built.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/role_messages.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/game_record_system.h"
#include "territory/interactions/location_interactions.h"

namespace Vellmoor {

namespace {

// Somebody of the world starts anew in the sect, and what he brings along stays his own.
void LeaveTheWorld(RoleSP& role) {
    RemoveInteractionMatchRoleKey(role.Key);
    auto machine = MakeShared<RoleStateMachineSP>();
    machine->InitBind();
    role.RoleStateMachine = machine;
    for (const auto& article : XiaKeExtension::GetArticleList(role)) article->SetIsPrivate(true);
}

// What may happen between the sect and this member, by its template.
void InitMemberMachine(const Shared<RoleSP>& role) {
    auto row = RoleStructureTable::GetTable(role->XmlRoleKey);
    for (const auto& line : Split(row ? row->interactionMachines : "", "\n")) {
        if (line.find("Member") == line.npos) continue;
        System<XiaKeSystem>().InitRoleInteractionMachine(role, Split(line, ":").at(1));
        return;
    }
}

}  // namespace

void AddXiaKeMember(const Shared<RoleSP>& role) {
    if (role->RoleCtrlValue.Get() == RoleControlType::NPC) LeaveTheWorld(*role);
    if (role->RoleCtrlValue.Get() != RoleControlType::UserRole) role->RoleCtrlValue = RoleControlType::Member;
    XiaKeExtension::SetRoleDriveState(*role, RoleDriveState::UserXiaKe);
    role->IdentityLevel = HallvarIdentityLevel::NeiMen;
    role->XiaKeBattleIdentityValue = XiaKeBattleIdentity::Hero;
    XiaKeExtension::SetWage(*role, GameConfigSystem::Instance().ComputeXiaKeWage(
                                       role->IdentityLevel, XiaKeExtension::GetXiaKeSumBaseAttribute(*role)));
    bool hasSchools = System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_GUANLI_LIUPAI_ENTER);
    if (hasSchools && role->SoldierGroupList.empty()) System<XiaKeSystem>().XiaKeGainLiuPaiSoldier(role);
    InitMemberMachine(role);

    GameRuntimeData::Instance()->XiaKeMembers.push_back(role);
    XiaKeExtension::EffectsChanged(*role);  // from now on he feels what the sect is like
    Tell(HallvarXiaKeChange());
}

Shared<RoleSP> GenerateGodRole(RoleGodType type, std::string_view roleTemplate, bool visible) {
    NotBuilt("VellmoorGame.GenerateGodRole", {NameOf(type), roleTemplate, visible});
    return nullptr;
}

Shared<RoleSP> CreateNPNXml(std::string_view roleTemplate, std::string_view birthPlaceEntity,
                            std::string_view selfFaction, int sLv) {
    NotBuilt("VellmoorGame.CreateNPNXml", {roleTemplate, birthPlaceEntity, selfFaction, sLv});
    return nullptr;
}

std::vector<Shared<RoleSP>> GetGameAllRolesData() {
    auto run = GameRuntimeData::Instance();
    auto roles = run->XiaKeMembers.Get();
    for (const auto& more : {System<XiaKeSystem>().GetAlllRoleNPCs(), run->GodRoles.Get()})
        roles.insert(roles.end(), more.begin(), more.end());
    return roles;
}

std::string GetEffectStringFormRoleAttrTag(std::string_view tag, RoleSP& role) {
    auto parts = Split(tag, ":");
    if (parts[0] != "attr" || parts.size() < 2) return "";
    return Format("{0}：{1}", {parts[1], XiaKeExtension::GetXiaKeAttributeNumberForChinese(role, parts[1])});
}

void RunRoleTrait(RoleTraitStateDurationType durationType, int /*number*/) {
    NotBuilt("VellmoorGame.RunRoleTrait", {NameOf(durationType)});
}

void RunXiaKeRestoreExecutionLogic() {
    NotBuilt("VellmoorGame.RunXiaKeRestoreExecutionLogic");
}

void RunXiaKeRestoreHpLogic() {
    NotBuilt("VellmoorGame.RunXiaKeRestoreHpLogic");
}

void RefreshXiaKeAutoGainTraitXun() {
    NotBuilt("VellmoorGame.RefreshXiaKeAutoGainTraitXun");
}

void TellRelationsAnew() {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers())
        XiaKeExtension::UpdateRelationDesc(*member);
}

void RefreshAllNPCStateResetTimes() {
    NotBuilt("VellmoorGame.RefreshAllNPCStateResetTimes");
}

void CheackWaitRemoveRole() {
    NotBuilt("VellmoorGame.CheackWaitRemoveRole");
}

Shared<RoleSP> GenerateNPNXml(std::string_view roleTemplate, std::string_view /*birthPlaceEntity*/,
                              std::string_view /*selfFaction*/, int /*sLv*/) {
    NotBuilt("VellmoorGame.GenerateNPNXml", {roleTemplate});
    return nullptr;
}

void RemoveXiaKeMember(const Shared<RoleSP>& role) {
    NotBuilt("VellmoorGame.RemoveXiaKeMember", {role->Key});
}

void RemoveNpc(const Shared<RoleSP>& role) {
    NotBuilt("VellmoorGame.RemoveNpc", {role->Key});
}

bool HasNpc(std::string_view key) {
    NotBuilt("VellmoorGame.HasNpc", {key});
    return false;
}

void RefreshAllNPCStateLine() {
    NotBuilt("VellmoorGame.RefreshAllNPCStateLine");
}

}  // namespace Vellmoor
