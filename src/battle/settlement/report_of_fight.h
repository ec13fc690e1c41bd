// What can be said of a fight that is over, before anything is settled.
#pragma once

#include "battle/field/battle_field.h"
#include "battle/setup/battle_teams.h"

namespace Vellmoor {

BattleReport ReportOf(const BattleField& fought, const BattleTeams& teams);

}  // namespace Vellmoor
