// What is to happen in the ten days under way, and on which day.
#pragma once

#include <string_view>

#include "base/shared.h"

namespace Vellmoor {
class RoleSP;
class XXStoryEventSP;
}  // namespace Vellmoor

namespace Vellmoor::StoryCalendar {

void Add(std::string_view story, int day);
bool HasStoryOn(int day);  // that may happen as things stand
// The first that waits today and may happen to him; empty when there is none. What had no chance to come on
// its day still may on the next ones.
Shared<XXStoryEventSP> DueFor(const Shared<RoleSP>& hero);
void Remove(const Shared<XXStoryEventSP>& event);
void Clear();

}  // namespace Vellmoor::StoryCalendar
