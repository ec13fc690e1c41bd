// Tells how a fight went, blow by blow, before the player reads what came of it. Its field names a topic of
// talks for each thing that is told; who is told of, takes turns among those whom the player has sent.
#pragma once

#include <string>

#include "battle/battle_system.h"
#include "persist/tables/row_type.h"

namespace Vellmoor {

class StoryEventConstruction;

// The scene that leads to the one of its result. Empty where nothing is told of that field.
Row<StoryEventConstruction> SceneOfFight(const BattleFieldConfigTable& field, const BattleSystem::Team& ours,
                                         const std::string& result);

// One thing of a fight that is still going on. Empty where all that could be said was heard within half a
// year.
std::string NextLineOfFight(const Shared<RoleSP>& fighter, const std::string& topic);

}  // namespace Vellmoor
