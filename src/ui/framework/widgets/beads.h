// Points as one sees them at a glance: Beads(3) is "●●●".
#pragma once

#include <string>

namespace Vellmoor {

inline std::string Beads(int points) {
    std::string beads;
    for (int i = 0; i < points; ++i) beads += "●";
    return beads;
}

}  // namespace Vellmoor
