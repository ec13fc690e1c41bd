// How the ten levels of a sect's fame are drawn.
#pragma once

#include <algorithm>
#include <string>

#include "base/format.h"

namespace Vellmoor {

constexpr int fameLevels = 10;

// Beside its number.
inline std::string FameSeal(int level) {
    return Format("Assets/BuildSource/GameUI/Normal/Icons/normal-icons-ShengWangLv{0}Icon-style_0.png",
                  {level});
}
// On the day on which it rises.
inline std::string LargeFameNumber(int level) {
    return Format("Assets/art/hall/fame{0}.png", {std::min(level, fameLevels)});
}

}  // namespace Vellmoor
