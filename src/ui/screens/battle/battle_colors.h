// One meaning for each colour and each layer of a battle. Azurite is ours, cinnabar is theirs, gold is what a
// technique costs.
#pragma once

#include "engine/geometry.h"

namespace Vellmoor {

inline constexpr engine::Color azurite{0.118f, 0.384f, 0.525f}, cinnabar{0.76f, 0.165f, 0.11f},
    gold{0.83f, 0.627f, 0.243f}, ink{0.17f, 0.15f, 0.134f}, paper{0.953f, 0.925f, 0.863f};

namespace battleLayer {
inline constexpr int field = -100, aim = -40, shadows = -30, marks = -29, fallen = -20, words = 50;
}

}  // namespace Vellmoor
