// Who goes to a job, and who looks after a place: the player chooses, and they go. True once somebody has
// gone.
//     if (co_await ChooseWorkers(project)) ShowAgain();
#pragma once

#include "base/shared.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class TerritoryLocationSP;
class WorkProjectSP;

engine::RoutineOf<bool> ChooseWorkers(Shared<WorkProjectSP> project);
engine::RoutineOf<bool> ChooseSteward(Shared<TerritoryLocationSP> place);

}  // namespace Vellmoor
