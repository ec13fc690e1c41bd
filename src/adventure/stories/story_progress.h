// What each story under way has gone through. Another one may branch off it: then that is told first, and
// this one goes on where it was left. Nothing is saved before the last of them is over.
#pragma once

#include <string>

#include "adventure/tables/story_event_construction.h"
#include "base/shared.h"

namespace Vellmoor {
class StoryProgressSP;
class XXStoryEventSP;
}  // namespace Vellmoor

namespace Vellmoor::StoryProgress {

void Begin(const Shared<XXStoryEventSP>& head, bool isExtra);
void Clear();

Shared<StoryProgressSP> Last();  // that isn't over; empty when there is none
Shared<XXStoryEventSP> Current();
Row<StoryEventConstruction> CurrentRow();
// The event with which all of it began, and its level; 1 where no story is under way.
Shared<XXStoryEventSP> Head();
int32_t Level();

}  // namespace Vellmoor::StoryProgress
