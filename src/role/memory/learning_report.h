// What somebody has learned to the end is told to whoever sent him to it, and what there is to decide now.
#pragma once

namespace Vellmoor {

class RoleSP;
class RoleTraitSP;
class WuXueSP;
class XiaKeBehaviorReport;

void RememberLearning(RoleSP& role, const WuXueSP& art);
// A level of a skill, by work or with a teacher, who has no more to teach him then.
void RememberSkill(RoleSP& role, const RoleTraitSP& skill, bool isTaught);

bool TellsOfLearning(const XiaKeBehaviorReport& report);

}  // namespace Vellmoor
