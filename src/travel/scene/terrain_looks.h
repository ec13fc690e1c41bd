// How each terrain looks on the road: its ground, and what may stand behind it.
#pragma once

#include <span>
#include <string_view>

#include "travel/tables/travel_config.h"

namespace Vellmoor {

struct TerrainLook {
    std::string_view ground;
    std::span<const std::string_view> sights;  // frames; an empty one leaves the view open

    // The same cell always has the same.
    std::string_view SightOn(int32_t cell) const;
};

const TerrainLook& GetTerrainTypeSprite(TerrainType terrain);

}  // namespace Vellmoor
