// What an answer costs, as far as it can be known before: what its card demands, and what the next one takes
// at once.
#pragma once

#include <string>
#include <vector>

#include "adventure/cards/story_car.h"

namespace Vellmoor {

struct CarPrice {
    std::string text;  // "消耗银两：45"
    bool isMet = true;
};
std::vector<CarPrice> PricesOf(const StoryCar& car, StoryCar::Side side);

void PayDemands(const StoryCar& car);

}  // namespace Vellmoor
