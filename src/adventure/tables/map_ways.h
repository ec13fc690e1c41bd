// Finds all ways of an adventure map: from each place to each other over every chain of roads that meets no
// place twice. It takes a while; the map's file keeps them, and the game only reads.
#pragma once

#include "adventure/tables/map_squares.h"
#include "adventure/tables/xx_map_config.h"

namespace Vellmoor {

// Those of before are replaced. A map with so many loops that it had more ways than any game could load is
// refused by an error, and keeps what it has.
void BuildNav(XXMapConfig& map, const XXMapGuides& guides = {});

// A curve through the first and the last point, which the others draw to themselves.
std::vector<engine::Vector3> BezierCurveWithUnlimitPoints(const std::vector<engine::Vector3>& points,
                                                          int resolution);
engine::Vector3 UnlimitBezierCurve(std::vector<engine::Vector3> points, float t);

}  // namespace Vellmoor
