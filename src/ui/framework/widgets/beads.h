// Points as one sees them at a glance: those that are left, then those that are gone. Beads(2, 3) is "●●○".
#pragma once

#include <string>

namespace Vellmoor {

inline std::string Beads(int left, int all) {
    std::string beads;
    for (int i = 0; i < all; ++i) beads += i < left ? "●" : "○";
    return beads;
}

}  // namespace Vellmoor
