// Skills of daily life, such as cooking and smithing. Each is a trait whose key ends in its level, "锻造L2".
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {
class RoleSP;
class RoleTraitSP;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

constexpr int32_t highestSkillLevel = 5;

Shared<RoleTraitSP> GetSkill(const RoleSP& role, std::string_view key);  // 锻造L2
Shared<RoleTraitSP> GetSkillMatchSkillKey(const RoleSP& role,
                                          std::string_view skillKey);  // 锻造, at any level
int32_t SkillLevel(const RoleTraitSP& trait);                          // 0 for what is no skill

int32_t ExpToLeave(int32_t level);  // so much experience leads from it to the next

// What the role gained: more or less than it was given, by its traits.
int32_t ChangeSkillExp(RoleSP& role, std::string_view skillKey, int32_t exp);

// The one that it studies, with the level that is taught; empty when there is none.
std::string GetLearningSkill(RoleSP& role);
void SetLearningSkill(RoleSP& role, std::string_view skill);
void AddLearningSkill(RoleSP& role, std::string_view skill);  // begins it, without studying it
bool CanLearningSkill(const RoleSP& role, std::string_view skill);
int32_t ChangeLearningSkillExp(RoleSP& role, int32_t exp);
// About how long it takes him from now on with a teacher: 锻造L2
int32_t DaysToLearn(RoleSP& role, std::string_view skill);

// Whom it teaches
void AddSkillStudent(RoleSP& role, std::string_view skillKey, std::string_view studentKey);
void RemoveSkillStudentMatchStudentKey(RoleSP& role, std::string_view studentKey);
bool HasSkillStudent(RoleSP& role, std::string_view studentKey);
std::vector<std::string> GetSkillStudent(RoleSP& role, std::string_view skillKey);

}  // namespace Vellmoor::XiaKeExtension
