// Colours as the game's data writes them. Layouts and labels use engine::Color's own "#RRGGBB"; these texts
// have no "#", and each kind has its own rule for what may be left out.
#pragma once

#include <string>
#include <string_view>

#include "engine/geometry.h"

namespace Vellmoor {

namespace Colors {

std::string ColorToHex(const engine::Color& color);  // "RRGGBBAA"
engine::Color HexToColor(std::string_view hex);      // "RRGGBBAA"; anything shorter raises an error
// A number of up to six digits is opaque, a longer one has alpha.
engine::Color GetColor(std::string_view hex);

}  // namespace Colors

namespace KTColorHelper {

// A name such as "orange", or "RRGGBBAA". What is neither is logged and gives white.
engine::Color fromString(std::string_view text);
engine::Color fromRGBA(float red, float green, float blue, float alpha);  // from 0 to 255
engine::Color Rainbow(float progress);                                    // from red at 0 round to red at 1

}  // namespace KTColorHelper

}  // namespace Vellmoor
