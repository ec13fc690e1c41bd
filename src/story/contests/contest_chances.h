// What a hero brings into a contest: the attribute with all that counts for him, his dice, and how likely he
// wins.
#pragma once

#include "story/com_competition_system.h"

namespace Vellmoor {

// "锻造#2", what each level of a skill adds, and "CDTHasRoleTalent:急性子#1#憋着一口气". One a line.
struct ContestAdvantages {
    const std::string& skills;
    const std::string& projects;
};
// `attribute` as in the table: "外功#0".
void ComputeAttributeSum(ComCompetitionData& data, const std::string& attribute,
                         const ContestAdvantages& advantages, const Shared<RoleSP>& role);
// The same where nobody stands against him.
void ComputeTargetSum(ComCompetitionData& data, const CompetitionTable& row, int32_t lv);

void ConfigDice(ComCompetitionData& data, RoleSP& role);
int32_t ComputeDiceAttrLv(int32_t value);
void SetDiceLv(ComCompetitionData& data, size_t index, int32_t lv);
// His chance, and what better dice would add to it.
void ComputeChances(ComCompetitionData& data, int32_t targetWinCount);

}  // namespace Vellmoor
