// How the rows of a story become cards: by their lines, which fill the card that is being built.
#pragma once

#include "adventure/cards/story_car.h"

namespace Vellmoor {

// For those lines. There is none while nothing is built, which is an error.
StoryCar& CurrentCar();

CarType MatchCarTypeFormScript(const std::string& scripts);

// Empty where one of its lines fails; the log tells which.
Shared<StoryCar> BuildCar(const Row<StoryEventConstruction>& story);
// The same for what only sets something up. False where a line fails.
bool RunWithoutCar(const StoryEventConstruction& story);
// As many of the lines that people have to say as one card holds.
Shared<StoryCar> BuildDialogueCar(const Row<StoryEventConstruction>& story);

}  // namespace Vellmoor
