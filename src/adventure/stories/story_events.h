// What a story's row says of it, in the words of whoever lives it.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "adventure/tables/story_event_construction.h"
#include "base/shared.h"

namespace Vellmoor {
class XXStoryEventSP;
}

namespace Vellmoor::StoryEvents {

using Story = StoryEventConstruction;

Shared<XXStoryEventSP> Make(std::string_view key, int day = 0);

// A type that is none is Erron, and plays like any other.
StoryEventConstructionType TypeOf(const Story& story);
bool IsScene(const Story& story);  // people talk in it; all others are told on cards
bool IsHead(const Story& story);   // a story begins with it
// Most of them grow with the sect's fame.
int32_t LevelOf(const Story& story);

// What follows an answer of that number, and which number that is. Empty, and -1, where nothing does.
std::string ResultOf(const Story& story, int32_t number);
int32_t NumberOf(const Story& story, std::string_view result);

}  // namespace Vellmoor::StoryEvents
