/*
 * Starts and ends lessons between two roles and finds who is having them. A study is held on both
 * sides: the student has a behavior state and the skill with its taught level, the teacher an
 * entry for the student with the skill's key without level. Starting and ending here change both
 * sides.
 */
#include "role/traits/studies.h"

#include <algorithm>

#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/skills.h"

namespace Vellmoor {

namespace {

// 锻造 for 锻造L2. A key that no row has stands for itself.
std::string SkillOf(std::string_view trait) {
    auto row = ConfigTable::Get<RoleTrait>(trait);
    return row ? row->SkillKey() : std::string(trait);
}

}  // namespace

void XiaKeExtension::BeginSkillStudy(RoleSP& student, RoleSP& teacher, std::string_view skill) {
    SetXiaKeBehaviorState(student, XiaKeBehaviorState::TraitSkill);
    SetLearningSkill(student, skill);
    AddSkillStudent(teacher, SkillOf(skill), student.Key.Get());
}

void XiaKeExtension::EndSkillStudy(RoleSP& student, RoleSP& teacher) {
    SetXiaKeBehaviorState(student, XiaKeBehaviorState::None);
    SetLearningSkill(student, "");
    RemoveSkillStudentMatchStudentKey(teacher, student.Key.Get());
}

std::vector<Shared<RoleSP>> XiaKeExtension::WhoStudySkill(const std::vector<Shared<RoleSP>>& roles,
                                                          RoleSP& teacher, std::string_view skill) {
    std::string wanted = SkillOf(skill);
    auto students = GetSkillStudent(teacher, wanted);
    std::vector<Shared<RoleSP>> studying;
    // The teacher's entry isn't enough, since a student who reaches the taught level clears just
    // his own side. Skills are compared without level, so 锻造L2 also finds a student of 锻造L3.
    std::ranges::copy_if(roles, std::back_inserter(studying), [&](const auto& role) {
        return GetXiaKeBehaviorState(*role) == XiaKeBehaviorState::TraitSkill &&
               std::ranges::find(students, role->Key.Get()) != students.end() &&
               SkillOf(GetLearningSkill(*role)) == wanted;
    });
    return studying;
}

}  // namespace Vellmoor
