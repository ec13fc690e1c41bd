// What scenes and stories need of the game above them.
#pragma once

#include <string>

#include "app/core/requests/request.h"

namespace Vellmoor {

struct SaveGame {
    using Answer = void;
};
// Places that are explored may find something by themselves.
struct ActivateExploreTrees {
    using Answer = void;
};

// A story comes into the adventure's calendar.
struct PlanStory {
    using Answer = void;
    std::string story;
    std::optional<int32_t> days;  // from today; none: in the next month
};
// Those that are due by now begin to wait on the map.
struct TakePlannedStories {
    using Answer = void;
};

}  // namespace Vellmoor
