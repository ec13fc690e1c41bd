// Whom a technique reaches: by whom it is meant for, and by where they stand.
#pragma once

#include <vector>

#include "battle/skills/battle_skill_model.h"
#include "engine/geometry.h"

namespace Vellmoor {

class BattleUnit;

// Death isn't tested here.
bool CheackSkillUseTargetEnable(const BattleUnit& attacker, const std::vector<SkillUseTarget>& useTargets,
                                const BattleUnit& target);
// Whoever lives of those whom the words name, one after the other; somebody may be among them twice.
std::vector<BattleUnit*> SerchSkillTarges(BattleUnit& attacker,
                                          const std::vector<SkillUseTarget>& useTargets);

// Aimed at that place. A circle that lies around him alone reaches nobody else.
bool IsInArea(const BattleSkillAreaIndicatorModel& area, const BattleUnit& attacker, engine::Vector2 hitPos,
              const BattleUnit& target);
std::vector<BattleUnit*> TargetsInArea(const BattleSkillModel& skill, BattleUnit& attacker,
                                       engine::Vector2 hitPos);
// Of one that isn't aimed.
std::vector<BattleUnit*> TargetsAround(const BattleSkillModel& skill, BattleUnit& attacker);

}  // namespace Vellmoor
