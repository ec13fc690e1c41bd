/*
 * Sets who controls a role, its post and what drives it, by writing straight to its record. The
 * other functions hand their name and arguments to NotBuilt and give back a neutral value: false,
 * zero or an empty list.
 */
#include "role/xiake_extension.h"

#include "articles/records/article_instance_sp.h"
#include "base/not_built.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"

namespace Vellmoor {

// Secret techniques depend on this value but aren't rebuilt here. FirstRefreshWuXueAoYi notices on
// the next reading when the new type means another source.
void XiaKeExtension::SetRoleCtrlType(RoleSP& role, RoleControlType type) {
    role.RoleCtrlValue = type;
}

void XiaKeExtension::SetXiaKeHallvarPost(RoleSP& role, XiaKeHallvarPost post) {
    role.HallvarPost = post;
}

// Also decides the source of secret techniques, through UserXiaKe. Each call puts the reset count
// back to -1, even when the state stays the same.
void XiaKeExtension::SetRoleDriveState(RoleSP& role, RoleDriveState state) {
    role.RoleDriveStateValue = state;
    role.RoleDriveStateResetTimes = -1;
}

bool XiaKeExtension::GainTrait(RoleSP& role, std::string_view key, RoleTraitPermission permission) {
    NotBuilt("XiaKeExtension.GainTrait", {role.Key, key, NameOf(permission)});
    return false;
}

void XiaKeExtension::AddArticle(RoleSP& role, const Shared<ArticleInstanceSP>& article) {
    NotBuilt("XiaKeExtension.AddArticle", {role.Key, article->SourceKey()});
}

std::vector<Shared<ArticleInstanceSP>> XiaKeExtension::GetArticleList(
    const RoleSP& role, bool /*includEquip*/, const std::vector<std::string>& /*exceptTag*/,
    int /*permissionTag*/) {
    NotBuilt("XiaKeExtension.GetArticleList", {role.Key});
    return {};
}

int XiaKeExtension::GetPersonalMoneyLiang(const RoleSP& role) {
    NotBuilt("XiaKeExtension.GetPersonalMoneyLiang", {role.Key});
    return 0;
}

float XiaKeExtension::GetXiaKeAttributeNumberForChinese(const RoleSP& role, std::string_view attribute) {
    NotBuilt("XiaKeExtension.GetXiaKeAttributeNumberForChinese", {role.Key, attribute});
    // With the same number for everyone, FiltrateSortRoleListFormAttribute leaves a list in its
    // order.
    return 0;
}

int32_t XiaKeExtension::GetSatiationValue(const RoleSP& role) {
    NotBuilt("XiaKeExtension.GetSatiationValue", {role.Key});
    return 0;
}

int32_t XiaKeExtension::GetDrugResistanceValue(const RoleSP& role) {
    NotBuilt("XiaKeExtension.GetDrugResistanceValue", {role.Key});
    return 0;
}

void XiaKeExtension::RestoreXiaKeXingXia(RoleSP& role) {
    NotBuilt("XiaKeExtension.RestoreXiaKeXingXia", {role.Key});
}

}  // namespace Vellmoor
