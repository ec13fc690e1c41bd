// Who a role is, who drives it, and what it is in the sect.
#pragma once

#include <string>

#include "role/records/role_sp.h"

namespace Vellmoor::XiaKeExtension {

RoleControlType GetRoleCtrlType(const RoleSP& role);
void SetRoleCtrlType(RoleSP& role, RoleControlType type);
RoleDriveState GetRoleDriveState(const RoleSP& role);
void SetRoleDriveState(RoleSP& role, RoleDriveState state);  // for good, until it is changed again
XiaKeBattleIdentity GetXiaKeBattleIdentity(const RoleSP& role);
void SetXiaKeBattleIdentity(RoleSP& role, XiaKeBattleIdentity identity);

bool Visible(const RoleSP& role);  // of a god
RoleGodType GetRoleGodType(const RoleSP& role);
bool IsMale(const RoleSP& role);
bool IsFemale(const RoleSP& role);
std::string GenderChinese(const RoleSP& role);

// In the sect
HallvarIdentityLevel GetXiaKeIdentityLevel(const RoleSP& role);
XiaKeHallvarPost GetXiaKeHallvarPost(const RoleSP& role);
void SetXiaKeHallvarPost(RoleSP& role, XiaKeHallvarPost post);
XiaKeBehaviorState GetXiaKeBehaviorState(const RoleSP& role);
void SetXiaKeBehaviorState(RoleSP& role, XiaKeBehaviorState state);
bool CanEditable(const RoleSP& role);  // by the player

// In the world, as its template tells it; "无" where it tells nothing.
std::string GetDefFaction(const RoleSP& role);
std::string GetDefIndentity(const RoleSP& role);

// Who is marked leaves at the next occasion.
XiaKeWaitRemoveTag GetWaitRemoveTag(const RoleSP& role);
void SetWaitRemoveTag(RoleSP& role, XiaKeWaitRemoveTag tag);

}  // namespace Vellmoor::XiaKeExtension
