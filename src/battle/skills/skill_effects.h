// What a technique does to those whom it reaches.
#pragma once

#include <vector>

#include "battle/skills/battle_skill_model.h"

namespace Vellmoor {

class BattleUnit;

void RunSkill2Action(const BattleSkillModel& skill, BattleUnit& attacker,
                     const std::vector<BattleUnit*>& targets);
void RunSkill2Halo(const BattleSkillModel& skill, BattleUnit& attacker);
void RunSkill2State(const BattleSkillModel& skill, BattleUnit& attacker,
                    const std::vector<BattleUnit*>& targets);

}  // namespace Vellmoor
