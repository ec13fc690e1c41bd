// How a journey comes out: money and goods go home, the horses rest, and what he has seen makes him wiser.
#pragma once

#include "engine/loop/routine.h"

namespace Vellmoor {

struct Journey;

// It ends with TravelExit, once the player has read it.
engine::Routine SumUpTravel(const Journey& journey, bool isDeadOfStarving);

}  // namespace Vellmoor
