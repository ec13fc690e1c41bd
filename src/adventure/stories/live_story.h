// A story that is no scene is told on cards. Whoever meets one asks for it, and goes on when it is over:
//     auto end = co_await Ask(LiveStory{StoryEvents::Make("井绳"), hero});
#pragma once

#include "app/core/requests/request.h"
#include "base/enum_names.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class XXStoryEventSP;

// IsOver: an answer has ended it for good, and on a road the journey, too. LeadsAway: a journey has begun.
NAMED_ENUM(StoryEnd, GoesOn, IsOver, LeadsAway);

struct LiveStory {
    using Answer = StoryEnd;
    Shared<XXStoryEventSP> head;
    Shared<RoleSP> worker = nullptr;  // nobody: he is chosen on the card, where it needs one
};

}  // namespace Vellmoor
