// Money as the game counts it: 100 wen are one liang.
#pragma once

namespace Vellmoor {

struct Money {
    int liang = 0, wen = 0;
    bool operator==(const Money&) const = default;
};

}  // namespace Vellmoor
