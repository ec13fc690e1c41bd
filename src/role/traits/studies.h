// Heroes study a skill with a teacher, day by day, until they master it or are called back.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {
class RoleSP;
}

namespace Vellmoor::XiaKeExtension {

void BeginSkillStudy(RoleSP& student, RoleSP& teacher, std::string_view skill);  // 锻造L2
void EndSkillStudy(RoleSP& student, RoleSP& teacher);

// Those of them who study that skill with him now, at whatever level.
std::vector<Shared<RoleSP>> WhoStudySkill(const std::vector<Shared<RoleSP>>& roles, RoleSP& teacher,
                                          std::string_view skill);

}  // namespace Vellmoor::XiaKeExtension
