// What can still be done today in the scene that the player has entered. Whatever is done there costs points.
#pragma once

#include <string>

#include "base/verdict.h"

namespace Vellmoor {

Verdict HasInteractionPoints(int points);
std::string PointsLeft();  // as the player reads it, and when they come back
void SpendInteractionPoints(int points);
void TellSpentPoints(int points);
// Whether the player reads them as hours of the day.
bool AreInteractionPointsHours();

}  // namespace Vellmoor
