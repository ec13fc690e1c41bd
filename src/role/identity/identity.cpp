/*
 * Reads and changes the marks on a role's record that tell who drives it, what it is in battle and
 * in the sect, and whether it is to leave. Nearly all of it goes straight to one field of the
 * record, and nothing is kept here. Only faction and identity in the world come from elsewhere:
 * they are looked up in the template through the role's XmlRoleKey at each call.
 */
#include "role/identity/identity.h"

#include "role/tables/role_structure_table.h"

namespace Vellmoor {

namespace {

// A column of the role's template, as players read it.
std::string TextOfTemplate(const RoleSP& role, Text RoleStructureTable::*column) {
    // A role whose template isn't found reads the same as one whose column is empty: both give
    // "无". The column is passed as a member pointer so that faction and identity share this rule.
    auto row = RoleStructureTable::GetTable(role.XmlRoleKey);
    return row && !((*row).*column).empty() ? (*row).*column : "无";
}

}  // namespace

RoleControlType XiaKeExtension::GetRoleCtrlType(const RoleSP& role) {
    return role.RoleCtrlValue;
}
void XiaKeExtension::SetRoleCtrlType(RoleSP& role, RoleControlType type) {
    role.RoleCtrlValue = type;
}

RoleDriveState XiaKeExtension::GetRoleDriveState(const RoleSP& role) {
    return role.RoleDriveStateValue;
}
void XiaKeExtension::SetRoleDriveState(RoleSP& role, RoleDriveState state) {
    role.RoleDriveStateValue = state;
    // The count belongs to the state before. If it stayed, it would be applied to the new state,
    // which is meant to last.
    role.RoleDriveStateResetTimes = -1;
}

XiaKeBattleIdentity XiaKeExtension::GetXiaKeBattleIdentity(const RoleSP& role) {
    return role.XiaKeBattleIdentityValue;
}
void XiaKeExtension::SetXiaKeBattleIdentity(RoleSP& role, XiaKeBattleIdentity identity) {
    role.XiaKeBattleIdentityValue = identity;
}

bool XiaKeExtension::Visible(const RoleSP& role) {
    return role.Visible;
}
RoleGodType XiaKeExtension::GetRoleGodType(const RoleSP& role) {
    return role.RoleGodValue;
}

// Only 1 is a man and only 0 a woman, so a role with any other number is neither.
bool XiaKeExtension::IsMale(const RoleSP& role) {
    return role.GenderValue == 1;
}
bool XiaKeExtension::IsFemale(const RoleSP& role) {
    return role.GenderValue == 0;
}
// There is no third word: whoever isn't a man is called 女, even if IsFemale denies it.
std::string XiaKeExtension::GenderChinese(const RoleSP& role) {
    return IsMale(role) ? "男" : "女";
}

HallvarIdentityLevel XiaKeExtension::GetXiaKeIdentityLevel(const RoleSP& role) {
    return role.IdentityLevel;
}
XiaKeHallvarPost XiaKeExtension::GetXiaKeHallvarPost(const RoleSP& role) {
    return role.HallvarPost;
}
void XiaKeExtension::SetXiaKeHallvarPost(RoleSP& role, XiaKeHallvarPost post) {
    role.HallvarPost = post;
}

XiaKeBehaviorState XiaKeExtension::GetXiaKeBehaviorState(const RoleSP& role) {
    return role.BehaviorStateValue;
}
void XiaKeExtension::SetXiaKeBehaviorState(RoleSP& role, XiaKeBehaviorState state) {
    role.BehaviorStateValue = state;
}

// A freshly made role is driven by None, so it can't be edited until it becomes the player's own
// or a member.
bool XiaKeExtension::CanEditable(const RoleSP& role) {
    auto driver = role.RoleCtrlValue.Get();
    return driver == RoleControlType::UserRole || driver == RoleControlType::Member;
}

std::string XiaKeExtension::GetDefFaction(const RoleSP& role) {
    return TextOfTemplate(role, &RoleStructureTable::defFaction);
}
std::string XiaKeExtension::GetDefIndentity(const RoleSP& role) {
    return TextOfTemplate(role, &RoleStructureTable::defIdentity);
}

XiaKeWaitRemoveTag XiaKeExtension::GetWaitRemoveTag(const RoleSP& role) {
    return role.XiaKeWaitRemoveTagValue;
}
// This only sets the mark; the role isn't removed here.
void XiaKeExtension::SetWaitRemoveTag(RoleSP& role, XiaKeWaitRemoveTag tag) {
    role.XiaKeWaitRemoveTagValue = tag;
}

}  // namespace Vellmoor
