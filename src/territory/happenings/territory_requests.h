// What the places of the world need the player for.
#pragma once

#include "app/core/requests/request.h"

namespace Vellmoor {

struct ShowCarriages {
    using Answer = void;
};
struct ShowStable {
    using Answer = void;
};

}  // namespace Vellmoor
