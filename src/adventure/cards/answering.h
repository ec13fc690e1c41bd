// Whether somebody can give an answer, and what happens when he does.
#pragma once

#include "adventure/cards/story_car.h"

namespace Vellmoor {

bool CanAnswer(const StoryCar& car, StoryCar::Side side);
// Nothing can be answered: then a card drawn to the right lets the matter be, or it would stay for ever.
bool CanOnlyLetItBe(const StoryCar& car);
// What the player reads on that side.
std::string AnswerText(const StoryCar& car, StoryCar::Side side);

// False where it is refused, and the card stays.
bool Answer(StoryCar& car, StoryCar::Side side);
bool AnswerBranch(StoryCar& car, size_t branch);

// Whether its own conditions hold for the first answer ("1") or for a story that goes on by itself ("auto").
bool JudeSelectCondition(const StoryEventConstruction& story, std::string_view result);

}  // namespace Vellmoor
