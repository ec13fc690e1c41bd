// Lays a road as its row describes it: what is fixed first, then the terrain of each part by chance, then
// stories and whatever else is met there.
#pragma once

#include "travel/elements/element_draw.h"
#include "travel/road/road.h"

namespace Vellmoor {

// A row that can't be laid raises an error.
Road BuildRoad(const Row<TravelConfig>& config, ElementDraw& elements);

}  // namespace Vellmoor
