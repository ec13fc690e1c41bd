// Wages are due on the day on which the leader goes on the road. What the chest lacks, he tells his people at
// the gate, and one of them may stand there with his bundle. Whoever pays again is forgiven.
#pragma once

#include <cstdint>

#include "engine/loop/routine.h"

namespace Vellmoor {

int32_t MissingWages();  // in liang
// The scene at the gate, where there is something to say, until he can go.
engine::Routine SpeakOfWages();

}  // namespace Vellmoor
