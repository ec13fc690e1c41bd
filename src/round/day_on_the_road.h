// A day of the leader away from home. It begins with what can't wait: raids, sudden events, and whoever has
// planned to meet him. Then everybody lives it, and he meets whom he likes:
//     co_await DayOnTheRoad::Begin();
//     co_await DayOnTheRoad::Meet(interaction);
#pragma once

#include "base/shared.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class XXMapInteractionSP;

namespace DayOnTheRoad {

engine::Routine Begin();
// What has to be met can't be refused, but it may be that nobody is there whom one could send.
engine::Routine Meet(Shared<XXMapInteractionSP> interaction);

}  // namespace DayOnTheRoad

}  // namespace Vellmoor
