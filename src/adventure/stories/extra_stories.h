// An answer may lead into another story first. The one that was under way goes on when that is over.
#pragma once

#include <string>

#include "adventure/tables/story_event_construction.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// Empty where none branches off: most of the time none is drawn.
Row<StoryEventConstruction> DrawExtraStory(const StoryEventConstruction& story, const std::string& answer,
                                           const Shared<RoleSP>& worker);

}  // namespace Vellmoor
