// Long-term goals, and what they are worth for later runs.
#pragma once

namespace Vellmoor {

// Whether they are reached by now.
void UpdateLineageMissionFinish();
int GetSumLineageScore();

}  // namespace Vellmoor
