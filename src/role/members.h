// Who joins the sect, who comes into the world, and what each day does to all of them.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
enum class RoleGodType : int32_t;
enum class RoleTraitStateDurationType : int32_t;

// Makes the role one of the sect. Whoever was one of the world's people has to be removed there first.
void AddXiaKeMember(const Shared<RoleSP>& role);
// Empty without a type or a template. The first one is still unknown to the game.
Shared<RoleSP> CreateGodRole(RoleGodType type, std::string_view roleTemplate, bool visible);
Shared<RoleSP> GenerateGodRole(RoleGodType type, std::string_view roleTemplate, bool visible);
// Somebody of the world, who still has to be added to it.
Shared<RoleSP> CreateNPNXml(std::string_view roleTemplate, std::string_view birthPlaceEntity,
                            std::string_view selfFaction, int sLv);

// The same, added to those who belong to no faction.
Shared<RoleSP> GenerateNPNXml(std::string_view roleTemplate, std::string_view birthPlaceEntity,
                              std::string_view selfFaction, int sLv);
// Without the player's own hero the game is over.
void RemoveXiaKeMember(const Shared<RoleSP>& role);
void RemoveNpc(const Shared<RoleSP>& role);
bool HasNpc(std::string_view key);
// Who would like to join, while the player makes up his mind. They live nowhere else yet.
std::vector<Shared<RoleSP>>& ReadySelectXiaKes();
// Members, people of the world, gods, and those.
std::vector<Shared<RoleSP>> GetGameAllRolesData();
// "智慧：52" for the tag "attr:智慧". Empty for any other.
std::string GetEffectStringFormRoleAttrTag(std::string_view tag, RoleSP& role);

// Who was marked as leaving does so now.
void CheackWaitRemoveRole();

// Each day
void RunRoleTrait(RoleTraitStateDurationType durationType, int number = 1);
void RunXiaKeRestoreExecutionLogic();
void RunXiaKeRestoreHpLogic();
// Each xun
void RefreshXiaKeAutoGainTraitXun();
void TellRelationsAnew();  // in other words than before
void RefreshAllNPCStateResetTimes();
// Where people stand by now, and what they offer there: members, and who can be met at a place.
void RefreshAllNPCStateLine();

}  // namespace Vellmoor
