// Where those who walk over the adventure map are by now. They follow the map's clock: no picture has to
// remember how far they came.
#pragma once

#include <optional>
#include <vector>

#include "engine/geometry.h"

namespace Vellmoor {

class XXMapInteractionSP;

struct WalkerPlace {
    engine::Vector3 place;  // in the units of the scene
    engine::Vector2 way;    // where he is heading; none once he is there
};

// However long a piece of the way is, he walks at one pace.
WalkerPlace PlaceOnWay(const std::vector<engine::Vector3>& way, float share);

// While so much of today is over, from 0 to 1. None for somebody whose place isn't on the map.
std::optional<WalkerPlace> PlaceOfWalker(const XXMapInteractionSP& interaction, float dayProgress);
// From there to where he will arrive; empty for somebody who stays where he is.
std::vector<engine::Vector3> WayAhead(const XXMapInteractionSP& interaction, float dayProgress);

}  // namespace Vellmoor
