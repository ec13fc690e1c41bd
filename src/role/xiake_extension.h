// The rules by which a single role changes, and what can be asked of it.
#pragma once

#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;
enum class RoleControlType : int32_t;
enum class RoleDriveState : int32_t;
enum class RoleTraitPermission : int32_t;
enum class XiaKeHallvarPost : int32_t;

namespace XiaKeExtension {

void SetRoleCtrlType(RoleSP& role, RoleControlType type);
void SetXiaKeHallvarPost(RoleSP& role, XiaKeHallvarPost post);
// For good, until it is changed again.
void SetRoleDriveState(RoleSP& role, RoleDriveState state);

// False when the role can't have it.
bool GainTrait(RoleSP& role, std::string_view key, RoleTraitPermission permission);
void AddArticle(RoleSP& role, const Shared<ArticleInstanceSP>& article);
// Permission 0 stands for all of them, 1 for the public ones, 2 for the private ones.
std::vector<Shared<ArticleInstanceSP>> GetArticleList(const RoleSP& role, bool includEquip = true,
                                                      const std::vector<std::string>& exceptTag = {},
                                                      int permissionTag = 0);
int GetPersonalMoneyLiang(const RoleSP& role);
// By the name that players read, such as 智慧.
float GetXiaKeAttributeNumberForChinese(const RoleSP& role, std::string_view attribute);

// How full a hero is, and how little medicine still helps him, in percent.
int32_t GetSatiationValue(const RoleSP& role);
int32_t GetDrugResistanceValue(const RoleSP& role);

// Rested, whole and ready for the road.
void RestoreXiaKeXingXia(RoleSP& role);

}  // namespace XiaKeExtension
}  // namespace Vellmoor
