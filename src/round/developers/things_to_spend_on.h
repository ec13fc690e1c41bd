// What a story's list offers for silver: the grocer's good works, the carpenter's small ones. Each row names
// its price.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "persist/tables/row_type.h"

namespace Vellmoor {

class StoryEventConstruction;

struct ThingToSpendOn {
    std::string name;
    Row<StoryEventConstruction> story;
    int price = 0;
    bool isAffordable = false;  // by what its list asks for

    void Buy() const;
};

// From the top, without what is done already.
std::vector<ThingToSpendOn> ThingsToSpendOn(std::string_view list);

}  // namespace Vellmoor
