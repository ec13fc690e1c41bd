// What is told about adventures.
#pragma once

#include <string>

#include "app/core/events/messages.h"

namespace Vellmoor {

// A developer tries out that story.
struct RunOneTestStory {
    std::string key;
};

// Another hero lives the story on the card, he has set to work, he is free again, he says something (an empty
// text ends it), or he is done with it.
struct StoryWorkerSelectRefresh {};
struct StoryWorkerConfirmDoing {};
struct StoryWorkerCancelDoing {};
struct StoryWorkerDialogue {
    std::string text;
};
struct StoryWorkerDoingOver {};

// Another day of the calendar has stories.
struct XingXiaStoryDayLineChange {};

// Other stories wait beside the map than before, or the same for another time.
struct InitUIPrepareBoxs {};
struct RefreshUIPrepareBoxs {};
// The player takes up one of them.
struct RunPrepareStory {
    std::string key;
};

}  // namespace Vellmoor
