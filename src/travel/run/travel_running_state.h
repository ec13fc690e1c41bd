// What a journey is doing at the moment.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(TravelRunningState, None, Inited, Ready, GoOn, Pause, ChangeRoad, ChangeToExtraRoad, Action,
           AVGStory, AVGCompetition, Transaction, Battle, ArrayEnd, Over);

}  // namespace Vellmoor
