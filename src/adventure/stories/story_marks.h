// How often each story has been lived, for as long as the game goes on, and whether it may happen now.
#pragma once

#include <cstdint>
#include <string_view>

#include "base/shared.h"

namespace Vellmoor {
class RoleSP;
class StoryEventConstruction;
}  // namespace Vellmoor

namespace Vellmoor::StoryMarks {

int32_t TimesDone(std::string_view story);
void MarkDone(std::string_view story);
void MarkShown(std::string_view story);
// Some may be shown, or lived, only once.
bool MayHappenAgain(const StoryEventConstruction& story);
// Whether its conditions hold for him, who may be nobody.
bool FitsTo(const StoryEventConstruction& story, const Shared<RoleSP>& hero);

}  // namespace Vellmoor::StoryMarks
