// Points as one sees them at a glance: Beads(3) is "●●●", and Beads(1, 3) "●○○".
#pragma once

#include <algorithm>
#include <string>

namespace Vellmoor {

inline std::string Beads(int points) {
    std::string beads;
    for (int i = 0; i < points; ++i) beads += "●";
    return beads;
}

inline std::string Beads(int points, int most) {
    auto beads = Beads(points);
    for (int i = std::max(0, points); i < most; ++i) beads += "○";
    return beads;
}

}  // namespace Vellmoor
