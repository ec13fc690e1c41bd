// Fills the cells of a road on which nothing lies yet, by weighted lines of its row:
//     OfficeRoad*2^3      two cells of one row
//     A&B#River^1         one cell across both
#pragma once

#include "travel/road/road.h"

namespace Vellmoor {

// All parts in their order, and back again where the road leads home.
void ConfigTerrainParts(Road& road);

}  // namespace Vellmoor
