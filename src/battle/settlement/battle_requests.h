// What the settlement of a fight needs of those above it.
#pragma once

#include <cstdint>

namespace Vellmoor {

// Silver that was taken on the way goes into the travellers' purse. False where nobody travels.
struct PutIntoTravelPurse {
    using Answer = bool;
    int32_t liang = 0;
};

}  // namespace Vellmoor
