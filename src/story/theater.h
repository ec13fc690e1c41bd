// What is on at the theaters of the land.
#pragma once

namespace Vellmoor {

class TerritoryLocationSP;
class TheaterSP;

// Plays that have run their time go, and others come, as many as the place has room for.
void RefreshTheaterMovie(TerritoryLocationSP& location, TheaterSP& theater);

}  // namespace Vellmoor
