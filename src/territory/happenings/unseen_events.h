// What happens for a while at the places in sight, and whether the player has looked there since it began.
#pragma once

#include <string>
#include <vector>

namespace Vellmoor {

class TerritoryLocationSP;

bool HasUnseenEvent(const TerritoryLocationSP& place);
bool HasUnseenEvent();  // anywhere
void SeeEventsAt(const TerritoryLocationSP& place);
// Those at all places that the player can still live through, and that cost him points.
struct EventsForPoints {
    std::vector<std::string> names;
    int points = 0;
};
EventsForPoints WaitingEvents();
EventsForPoints EventsThatLeaveSoon();  // those of them that are over with these ten days

}  // namespace Vellmoor
