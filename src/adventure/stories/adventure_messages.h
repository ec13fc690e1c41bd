// What is told about adventures.
#pragma once

#include <string>

#include "app/core/events/messages.h"

namespace Vellmoor {

// A developer tries out that story.
struct RunOneTestStory {
    std::string key;
};

// Another hero lives the story on the card, he says something, or he is done with it.
struct StoryWorkerSelectRefresh {};
struct StoryWorkerDialogue {
    std::string text;
};
struct StoryWorkerDoingOver {};

// Another day of the calendar has stories.
struct XingXiaStoryDayLineChange {};

// Other stories wait beside the map than before.
struct InitUIPrepareBoxs {};

}  // namespace Vellmoor
