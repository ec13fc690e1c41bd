// What roles need of the parts of the game that lie above them.
#pragma once

#include "app/core/requests/request.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// Somebody leaves the sect: the building that he governs and the work that he does need him no more.
struct ReleaseFromDuties {
    using Answer = void;
    Shared<RoleSP> member;
};

// The sect makes the schools for which its buildings have room by now.
struct OpenSchools {
    using Answer = void;
};

// What the sect's buildings teach the disciples of a school: keys of traits.
struct TraitsOfSchool {
    using Answer = std::vector<std::string>;
    int32_t index;
};

}  // namespace Vellmoor
