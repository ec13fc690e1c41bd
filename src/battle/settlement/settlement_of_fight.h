// What a fight brings to those who fought it, and what it costs them. Bouts cost nothing, and bring neither
// loot nor fame.
#pragma once

#include "battle/battle_report.h"
#include "battle/field/battle_field.h"
#include "battle/settlement/spoils.h"
#include "battle/setup/battle_teams.h"

namespace Vellmoor {

void SettleVictory(const BattleTeams& teams, const BattleFieldConfigTable& field, Spoils& spoils,
                   BattleReport& report);
void SettleLosses(const BattleTeams& teams, const BattleFieldConfigTable& field, const BattleField& fought,
                  BattleReport& report);

}  // namespace Vellmoor
