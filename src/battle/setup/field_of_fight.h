// Everybody in his place: the field on which these teams fight.
#pragma once

#include "battle/field/battle_field.h"
#include "battle/setup/battle_teams.h"

namespace Vellmoor {

std::shared_ptr<BattleField> FieldOf(const BattleTeams& teams, const BattleFieldConfigTable& field,
                                     uint64_t seed);

}  // namespace Vellmoor
