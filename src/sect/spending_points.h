// What can still be done today in the scene that the player has entered. Whatever is done there costs points.
#pragma once

#include "base/verdict.h"

namespace Vellmoor {

Verdict HasInteractionPoints(int points);
void SpendInteractionPoints(int points);
void TellSpentPoints(int points);
// Whether the player reads them as hours of the day.
bool AreInteractionPointsHours();

}  // namespace Vellmoor
