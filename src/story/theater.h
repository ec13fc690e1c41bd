// What is on at the theaters of the land, and what becomes of those who see it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;
class TheaterSP;

// A play that is on, and its last day.
struct MovieOnBill {
    std::string key, endTime;
};
std::vector<MovieOnBill> GetMovies(TheaterSP& theater);

// Plays that have run their time go, and others come, as many as the place has room for.
void RefreshTheaterMovie(TerritoryLocationSP& location, TheaterSP& theater);

// Each of them takes something else home. A text for each, in the same order.
std::vector<std::string> GenerateXiaKeSeeMovieReport(std::string_view movieKey,
                                                     const std::vector<Shared<RoleSP>>& xiakes);

}  // namespace Vellmoor
