// What is told about adventures.
#pragma once

#include <string>

#include "app/core/events/messages.h"

namespace Vellmoor {

// A developer tries out that story.
struct RunOneTestStory {
    std::string key;
};

// Other stories wait beside the map than before.
struct InitUIPrepareBoxs {};

}  // namespace Vellmoor
