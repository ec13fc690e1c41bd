// What the sect asks of those above it: of windows, and of the game as a whole.
#pragma once

#include <string>
#include <vector>

#include "app/core/requests/request.h"

namespace Vellmoor {

// The sect has grown in fame, level by level.
struct ShowShengWangUpgrade {
    using Answer = void;
    struct Level {
        int level;
        std::vector<std::string> feedback;  // what people say
    };
    std::vector<Level> levels;
};

// Everything that the sect owns, in liang.
struct GetGameAsset {
    using Answer = int;
};

}  // namespace Vellmoor
