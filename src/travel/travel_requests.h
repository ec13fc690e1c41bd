// Windows that a journey needs. Each answers when it is closed.
#pragma once

#include <string>
#include <vector>

#include "app/core/requests/request.h"
#include "travel/journey.h"
#include "travel/tables/travel_explore_shop_table.h"

namespace Vellmoor {

// The road itself, with all that can be done on it. It answers at once.
struct ShowTravel {
    using Answer = void;
};

// It is over, and he goes back to where he set out.
struct LeaveTravel {
    using Answer = void;
};

// What the points of the journey buy.
struct ShowExploreShop {
    using Answer = void;
    std::vector<TravelExploreShopItems> cards;
};

struct ShowTravelSummary {
    using Answer = void;
    int32_t gainedPoints, pointsLeft, horsePower;
    float exp;  // that the points left have become, in each attribute
    TravelEnterDataRecord record;
};

// It has ended badly.
struct ShowTravelOver {
    using Answer = void;
    std::string text, picture;
};

}  // namespace Vellmoor
