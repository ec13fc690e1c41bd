// Who fights where a line of a scene leads to a fight. While the scene still tells of it both sides are
// already seen in its pictures, and the player fights whom he has seen.
#pragma once

#include "battle/fight.h"
#include "battle/tables/battle_field_config_table.h"
#include "script/arguments.h"
#include "sect/tables/strategy_tree_table.h"

namespace Vellmoor {

Fight FightOnField(const RowKey<BattleFieldConfigTable>& field);
// Against those who hold a step of the sect's campaign.
Fight FightForStep(const RowKey<StrategyTreeTable>& step);

// Both sides of the next fight take their places, where the scene that runs leads to one. Where it has put
// somebody face to face itself, he stays there.
void LetFightersComeForward();

}  // namespace Vellmoor
